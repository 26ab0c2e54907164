import lockIcon from '@assets/images/icons/lock_icon.png';
import { StyleSheet, View } from 'react-native';
import { CountdownText } from '@/components/ui/CountdownText';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Circuit } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import type { Lock } from './circuitGroups';

interface Props {
  lock: Lock;
  circuit: Circuit;
  previous: Circuit | undefined;
}

export function CircuitLock({ lock, circuit, previous }: Props) {
  if (lock === 'notStarted') {
    return (
      <View style={styles.overlay}>
        <LockBadge color={colors.darkGreen} />
        <TranslatedText translationKey="label_availableInMinutes" style={[styles.reason, styles.green]}>
          Available in
        </TranslatedText>
        <CountdownText dateTime={circuit.start} format="days" style={styles.countdown} />
      </View>
    );
  }
  if (!previous) return null;
  return (
    <View style={styles.overlay}>
      <LockBadge color={colors.darkPink} />
      <TranslatedText translationKey="label_youMustComplete" style={[styles.reason, styles.pink]}>
        You must complete
      </TranslatedText>
      <Text style={texts.heading}>{previous.name}</Text>
    </View>
  );
}

const LockBadge = ({ color }: { color: string }) => (
  <View style={[styles.disc, { backgroundColor: color }]}>
    <PlatformImage source={lockIcon} contentFit="contain" tintColor={colors.white} style={styles.icon} />
  </View>
);

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    padding: space.l,
    backgroundColor: colors.transblack40,
  },
  disc: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: space.xs,
    borderRadius: corner.round,
  },
  icon: { width: 20, height: 20 },
  reason: { ...texts.button, textTransform: 'uppercase' },
  green: { color: colors.darkGreen },
  pink: { color: colors.darkPink },
  countdown: { color: colors.white, fontFamily: 'Russo One', fontSize: 26, fontVariant: ['tabular-nums'] },
});
