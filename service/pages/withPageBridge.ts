import { PAGE_BRIDGE } from '@/platform/pageBridge';

/** Lets the app's browser build treat a page as a phone's web view does: its address, its messages, scripts. */
export async function withPageBridge(response: Response): Promise<Response> {
  const page = await response.text();
  const bridged = page.replace(/^\s*<!doctype html>/i, (start) => `${start}<script>${PAGE_BRIDGE}</script>`);
  return new Response(bridged, response);
}
