/** The machine that served this page. */
export function serviceHost(): string {
  return window.location.hostname || 'localhost';
}
