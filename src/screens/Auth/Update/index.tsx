/*
 * Shows the logo above an updating message and, after a short delay, runs the `updateAction` that
 * came in as a prop. The screen has no state and no button, so it stays as it is until that action
 * changes something.
 */
import logo from '@assets/images/logos/nuvra.png';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { Rise } from '@/components/ui/Rise';
import { useTimeout } from '@/components/ui/useTimeout';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';

const START_DELAY = 500;

export default function UpdatingScreen({ updateAction }: ShownScreenProps<'nuvra.auth.screens.update'>) {
  // Without an `updateAction`, the timeout still fires, but the optional call does nothing.
  useTimeout(true, () => updateAction?.(), START_DELAY);

  return (
    <View style={styles.screen}>
      <Rise delay={10} style={styles.logoRow}>
        <PlatformImage source={logo} contentFit="contain" style={styles.logo} />
      </Rise>
      <Rise>
        <Text style={styles.text}>UPDATING…</Text>
      </Rise>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: '40%', gap: space.xl, backgroundColor: colors.darkerPurple },
  logoRow: { alignItems: 'center' },
  logo: { width: '75%', height: 150 },
  text: { fontFamily: 'Russo One', color: colors.white, fontSize: 20, textAlign: 'center' },
});
