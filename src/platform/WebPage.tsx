import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import type { ShouldStartLoadRequest, WebViewNavigation } from 'react-native-webview/lib/WebViewTypes';
import { isWebAddress, originOf } from './addresses';
import { API_BASE_URL, WEB_URL } from './config';
import { openUrl } from './links';
import { logError } from './log';

export interface WebPageHandle {
  /** Runs a script in the page that is shown, if it is one of the address's own host. */
  run: (script: string) => void;
  /** Ends the loading that is under way. */
  stop: () => void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  /** A changed address loads the page anew. */
  url: string;
  /** The page itself, which the app brings along. On phones it then stands at the address as if it came from there. */
  html?: string;
  /**
   * Run before the page's content and after it has loaded, in pages of the address's own host only: what
   * they carry must reach no other page. A failure inside stays without effect.
   */
  scriptBeforeLoad?: string;
  scriptAfterLoad?: string;
  /** A text that the page posts. */
  onMessage?: (text: string) => void;
  /** The page's new address, once for each. */
  onAddressChange?: (url: string) => void;
  onLoadStart?: () => void;
  /** Loaded or failed. */
  onLoadEnd?: () => void;
  /** The page can't be reached. */
  onError?: (error: Error) => void;
  /** The host answers, but with an error. A page of its own may still tell why. A browser doesn't notice. */
  onRefused?: () => void;
  /** Clears the cookies of all web pages before the page loads. */
  clearsCookies?: boolean;
  /** A picture more than a page: see-through, and it neither scrolls nor bounces. */
  isStill?: boolean;
  /** False keeps the page from storing anything. */
  domStorage?: boolean;
  /** Fills its parent when absent. */
  style?: StyleProp<ViewStyle>;
}

/** Everything else must be secure. In production these addresses are, so there nothing is excepted. */
const insecureOrigins = [WEB_URL, API_BASE_URL].map(originOf).filter((origin) => origin.startsWith('http:'));

/** What a page uses inside itself passes; web pages must be secure or come from the local service. */
const mayLoad = (url: string) =>
  isWebAddress(url)
    ? /^https:/i.test(url) || insecureOrigins.includes(originOf(url))
    : /^(about|blob|data):/i.test(url);

const onlyAt = (origin: string, script: string) =>
  `(function () { if (location.origin !== ${JSON.stringify(origin)}) return; try { ${script}\n } catch (error) {} })(); true;`;

const leave = (url: string) => void openUrl(url).catch(logError);

/** A web page inside a screen. */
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
  // Without `object` its types allow no properties.
  const view = useRef<WebView<object>>(null);
  const lastAddress = useRef<string>(undefined);
  const isRefused = !mayLoad(url);
  const origin = originOf(url);

  useImperativeHandle(ref, () => ({
    run: (script) => view.current?.injectJavaScript(onlyAt(origin, script)),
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

  /** Links that are no web pages go to the system, as far as the app opens them at all. */
  const decide = ({ url: next, isTopFrame }: ShouldStartLoadRequest) => {
    if (mayLoad(next)) return true;
    if (isTopFrame && !isWebAddress(next)) leave(next);
    return false;
  };

  if (isRefused) return null;
  return (
    <View style={style ?? styles.fill}>
      <WebView<object>
        ref={view}
        source={html ? { html, baseUrl: url } : { uri: url }}
        style={isStill && styles.seeThrough}
        injectedJavaScriptBeforeContentLoaded={scriptBeforeLoad && onlyAt(origin, scriptBeforeLoad)}
        injectedJavaScript={scriptAfterLoad && onlyAt(origin, scriptAfterLoad)}
        onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
        onNavigationStateChange={reportAddress}
        onShouldStartLoadWithRequest={decide}
        // hCaptcha's page leads to its terms, and nothing would lead back from there.
        onOpenWindow={html ? ({ nativeEvent }) => leave(nativeEvent.targetUrl) : undefined}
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
  seeThrough: { backgroundColor: 'transparent' },
});
