/*
 * Shows a web page under a loader until it has loaded, and `LoadFailure` in its place after an
 * error. A single state decides which of these is rendered.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebPage, type WebPageProps } from '@/platform/WebPage';
import { colors } from '@/theme/colors';
import { Loader } from './Loader';
import { LoadFailure } from './LoadFailure';

type Props = Omit<WebPageProps, 'onLoadEnd' | 'onError'>;

export function LoadedWebPage(page: Props) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  // This unmounts the web page, so trying again mounts a new one that loads from the start.
  if (state === 'failed') return <LoadFailure onRetry={() => setState('loading')} />;
  // If a load ends after an error, the state must stay 'failed', or the button to try again would
  // disappear.
  return (
    <>
      <WebPage
        {...page}
        onLoadEnd={() => setState((before) => (before === 'failed' ? before : 'loaded'))}
        onError={() => setState('failed')}
      />
      {state === 'loading' && (
        <View style={styles.loader}>
          <Loader />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // Covers the web view, which would flash white before the page renders.
  loader: { ...StyleSheet.absoluteFill, pointerEvents: 'none', backgroundColor: colors.darkerPurple },
});
