import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebPage, type WebPageProps } from '@/platform/WebPage';
import { colors } from '@/theme/colors';
import { Loader } from './Loader';
import { LoadFailure } from './LoadFailure';

type Props = Omit<WebPageProps, 'onLoadEnd' | 'onError'>;

/** A web page that fills a screen: with a loader until it is there, and another try where it doesn't come. */
export function LoadedPage(page: Props) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  if (state === 'failed') return <LoadFailure onRetry={() => setState('loading')} />;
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
  // White until the page draws itself, the view would flash.
  loader: { ...StyleSheet.absoluteFill, pointerEvents: 'none', backgroundColor: colors.darkerPurple },
});
