import { type ImageRequireSource, StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { corner } from '@/theme/scale';

interface Props {
  label: string;
  icon: ImageRequireSource;
  onPress: () => void;
  /** Marks that something waits behind the button. */
  hasNews?: boolean;
}

export function BarButton({ label, icon, onPress, hasNews = false }: Props) {
  return (
    <DebouncedButton accessibilityLabel={label} onPress={onPress} style={styles.button}>
      <PlatformImage source={icon} contentFit="contain" style={styles.icon} />
      {hasNews && <View style={styles.dot} />}
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  button: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24, tintColor: colors.inactive },
  dot: {
    position: 'absolute',
    top: 3,
    right: 3,
    width: 10,
    height: 10,
    borderRadius: corner.round,
    backgroundColor: colors.darkGreen,
  },
});
