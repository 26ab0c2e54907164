/**
 * Uses the page's own host, or "localhost" if its address has none.
 */
export function serviceHost(): string {
  return window.location.hostname || 'localhost';
}
