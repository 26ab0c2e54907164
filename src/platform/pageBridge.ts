/**
 * In browsers, the app shows web pages in a frame. This script makes such a page behave as in a phone's web view: it
 * tells the app the page's URL, runs the app's scripts, and provides `ReactNativeWebView.postMessage(text)`. It is the
 * first script in the local service's pages, and in pages whose HTML the app provides. On phones, it does nothing.
 */
const PAGE_BRIDGE = `(function () {
  if (window.ReactNativeWebView) return;
  var app = window.parent;
  window.ReactNativeWebView = {
    postMessage: function (text) { if (app !== window) app.postMessage(text, '*'); },
  };
  if (app === window) return;

  // The app and this page are on the same machine, but their ports may differ.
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

export const withPageBridge = (page: string) =>
  page.replace(/^\s*<!doctype html>/i, (start) => `${start}<script>${PAGE_BRIDGE}</script>`);
