/** Returns the host of the machine that served this page. */
export function serviceHost(): string {
  return window.location.hostname || 'localhost';
}
