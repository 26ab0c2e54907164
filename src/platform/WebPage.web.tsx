import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { originOf } from './addresses';
import { WEB_URL } from './config';
import { withPageBridge } from './pageBridge';
import type { WebPageProps } from './WebPage';

/**
 * Shows the page in an iframe. Browsers don't let the app look into pages from other domains. So messages, URL changes
 * and scripts only work with pages that include the script of `pageBridge.ts`: the local service's, and `html`.
 */
export function WebPage({
  ref,
  url,
  html,
  scriptBeforeLoad = '',
  scriptAfterLoad,
  onMessage,
  onAddressChange,
  onLoadStart,
  onLoadEnd,
  isStill = false,
  style,
}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const lastAddress = useRef<string>(undefined);
  const origin = originOf(url);

  const run = (script: string) => frame.current?.contentWindow?.postMessage({ run: script }, origin);

  useImperativeHandle(ref, () => ({
    run,
    stop: () => {
      if (frame.current) frame.current.src = 'about:blank';
    },
  }));

  useEffect(() => {
    const receive = ({ source, data }: MessageEvent) => {
      if (!source || source !== frame.current?.contentWindow) return;
      if (typeof data === 'string') onMessage?.(data);
      else if (typeof data?.address === 'string' && data.address !== lastAddress.current) {
        lastAddress.current = data.address;
        onAddressChange?.(data.address);
      }
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [onMessage, onAddressChange]);

  useEffect(() => onLoadStart?.(), [url]);

  // Write the HTML into the frame, so that the page gets the app's own URL. With `srcDoc`, it would be `about:srcdoc`.
  useEffect(() => {
    const page = frame.current?.contentDocument;
    if (!html || !page) return;
    page.open();
    page.write(withPageBridge(html));
    page.close();
  }, [html]);

  return (
    <View style={style ?? styles.fill}>
      <iframe
        // Create a new frame for each URL: once a page has loaded, changing `name`, which contains the script, has no
        // effect.
        key={url}
        ref={frame}
        src={html ? undefined : url}
        // Passes the script as the frame's name, which the local service's pages can read before their content loads.
        name={origin === originOf(WEB_URL) ? scriptBeforeLoad : ''}
        title="Web page"
        sandbox="allow-scripts allow-same-origin allow-forms allow-popups"
        allow="autoplay"
        scrolling={isStill ? 'no' : 'auto'}
        onLoad={() => {
          if (scriptAfterLoad) run(scriptAfterLoad);
          onLoadEnd?.();
        }}
        style={{ width: '100%', height: '100%', border: 'none' }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
