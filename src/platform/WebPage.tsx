import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import type { ShouldStartLoadRequest, WebViewNavigation } from 'react-native-webview/lib/WebViewTypes';
import { isWebAddress, originOf } from './addresses';
import { API_BASE_URL, WEB_URL } from './config';
import { openUrl } from './links';
import { logError } from './log';

export interface WebPageHandle {
  /** Runs a script in the current page, if the page is from the same origin as `url`. */
  run: (script: string) => void;
  stop: () => void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  url: string;
  /** HTML to show instead of loading `url`. On phones, the page runs as if it came from `url`. */
  html?: string;
  /**
   * JavaScript to run before the page's content loads. Runs only in pages from the same origin as `url`, because it may
   * contain secrets such as the session token. Errors are ignored.
   */
  scriptBeforeLoad?: string;
  /** Like `scriptBeforeLoad`, but runs once the page has loaded. */
  scriptAfterLoad?: string;
  /** Called with each string that the page sends through `ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  onAddressChange?: (url: string) => void;
  onLoadStart?: () => void;
  /** Called when the page has loaded or failed to load. */
  onLoadEnd?: () => void;
  /** Called if the page can't be reached or isn't secure. Not in browsers. */
  onError?: (error: Error) => void;
  /** Called if the server returns an HTTP error. Its page is still shown and may explain it. Not in browsers. */
  onRefused?: () => void;
  /**
   * Loads the page without earlier cookies. On Android, this deletes the cookies of all web pages. In browsers, it does
   * nothing.
   */
  clearsCookies?: boolean;
  /** Makes the page behave like an image: it has a transparent background and doesn't scroll. */
  isStill?: boolean;
  /** Whether the page may use its local storage. Only on Android: elsewhere, pages always may. */
  domStorage?: boolean;
  /** By default, the page fills its parent. */
  style?: StyleProp<ViewStyle>;
}

/** Origins that may use plain HTTP: the service's own. Empty if the service's URLs use HTTPS. */
const insecureOrigins = [WEB_URL, API_BASE_URL].map(originOf).filter((origin) => origin.startsWith('http:'));

/** Web pages must use HTTPS, except the service's own. Pages also use `about:`, `blob:` and `data:` internally. */
const mayLoad = (url: string) =>
  isWebAddress(url)
    ? /^https:/i.test(url) || insecureOrigins.includes(originOf(url))
    : /^(about|blob|data):/i.test(url);

/** Wraps a script so that it only runs in pages from this origin, and its errors don't reach the page. */
const restrictToOrigin = (origin: string, script: string) =>
  `(function () { if (location.origin !== ${JSON.stringify(origin)}) return; try { ${script}\n } catch (error) {} })(); true;`;

const openOutside = (url: string) => void openUrl(url).catch(logError);

export function WebPage({
  ref,
  url,
  html,
  scriptBeforeLoad,
  scriptAfterLoad,
  onMessage,
  onAddressChange,
  onLoadStart,
  onLoadEnd,
  onError,
  onRefused,
  clearsCookies = false,
  isStill = false,
  domStorage = true,
  style,
}: WebPageProps) {
  // Without `object`, the type of `WebView` accepts no props.
  const view = useRef<WebView<object>>(null);
  const lastAddress = useRef<string>(undefined);
  const isRefused = !mayLoad(url);
  const origin = originOf(url);

  useImperativeHandle(ref, () => ({
    run: (script) => view.current?.injectJavaScript(restrictToOrigin(origin, script)),
    stop: () => view.current?.stopLoading(),
  }));

  useEffect(() => {
    if (!isRefused) return;
    onError?.(new Error('The address is not secure'));
    onLoadEnd?.();
  }, [isRefused]);

  const reportAddress = ({ url: address }: WebViewNavigation) => {
    if (!address || address === lastAddress.current) return;
    lastAddress.current = address;
    onAddressChange?.(address);
  };

  const shouldLoad = ({ url: next, isTopFrame }: ShouldStartLoadRequest) => {
    if (mayLoad(next)) return true;
    // Android usually doesn't send `isTopFrame`.
    if (isTopFrame !== false && !isWebAddress(next)) openOutside(next);
    return false;
  };

  if (isRefused) return null;
  return (
    <View style={style ?? styles.fill}>
      <WebView<object>
        ref={view}
        source={html ? { html, baseUrl: url } : { uri: url }}
        style={isStill && styles.transparent}
        injectedJavaScriptBeforeContentLoaded={scriptBeforeLoad && restrictToOrigin(origin, scriptBeforeLoad)}
        injectedJavaScript={scriptAfterLoad && restrictToOrigin(origin, scriptAfterLoad)}
        onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
        onNavigationStateChange={reportAddress}
        onShouldStartLoadWithRequest={shouldLoad}
        // The captcha links to its terms. Open them outside the app, as there is no way back to the captcha from there.
        onOpenWindow={html ? ({ nativeEvent }) => openOutside(nativeEvent.targetUrl) : undefined}
        originWhitelist={['*']}
        mixedContentMode="never"
        onLoadStart={onLoadStart}
        onLoadEnd={onLoadEnd}
        onError={({ nativeEvent }) => onError?.(new Error(nativeEvent.description))}
        onHttpError={onRefused && (() => onRefused())}
        incognito={clearsCookies}
        domStorageEnabled={domStorage}
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={false}
        scalesPageToFit
        textZoom={100}
        bounces={!isStill}
        overScrollMode={isStill ? 'never' : 'always'}
        scrollEnabled={!isStill}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  transparent: { backgroundColor: 'transparent' },
});
