import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { WEB_SHOP_URL } from '@/platform/config';
import { WebPage } from '@/platform/WebPage';
import { colors } from '@/theme/colors';

/** The shop's own ground is light. Before its content comes, only the root can be painted. */
const DARKEN = `(document.body || document.documentElement).style.backgroundColor = '${colors.darkermorePurple}'; true;`;

/** The maker's web shop for physical products. */
export default function NuvraShopWebView() {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');

  return (
    <View style={styles.screen}>
      {state === 'failed' ? (
        <LoadFailure onRetry={() => setState('loading')} />
      ) : (
        <WebPage
          url={WEB_SHOP_URL}
          scriptBeforeLoad={DARKEN}
          scriptAfterLoad={DARKEN}
          onLoadEnd={() => setState((before) => (before === 'failed' ? before : 'loaded'))}
          onError={() => setState('failed')}
        />
      )}
      {state === 'loading' && (
        <View pointerEvents="none" style={styles.loader}>
          <Loader />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkestPurple },
  loader: { ...StyleSheet.absoluteFill, backgroundColor: colors.darkestPurple },
});
