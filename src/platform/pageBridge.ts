/**
 * The first script of every page that the local service shows inside the app, and of those that the app brings
 * along. On phones the web view does all this itself. In the browser build the page tells the app its address and
 * runs the app's scripts; in both, `ReactNativeWebView.postMessage(text)` reaches the app.
 */
const PAGE_BRIDGE = `(function () {
  if (window.ReactNativeWebView) return;
  var app = window.parent;
  window.ReactNativeWebView = {
    postMessage: function (text) { if (app !== window) app.postMessage(text, '*'); },
  };
  if (app === window) return;

  // The app's page and this one come from the same machine, by different ports.
  function isOurs(address) {
    try { return new URL(address).hostname === location.hostname; } catch (error) { return false; }
  }
  function run(script) {
    try { (0, eval)(script); } catch (error) { console.warn(error); }
  }
  var script = window.name;
  window.name = '';
  if (script && isOurs(document.referrer)) run(script);
  window.addEventListener('message', function (event) {
    if (event.source === app && isOurs(event.origin) && event.data && event.data.run) run(event.data.run);
  });
  app.postMessage({ address: location.href }, '*');
})();`;

/** Lets the app's browser build treat a page as a phone's web view does: its address, its messages, scripts. */
export const withPageBridge = (page: string) =>
  page.replace(/^\s*<!doctype html>/i, (start) => `${start}<script>${PAGE_BRIDGE}</script>`);
