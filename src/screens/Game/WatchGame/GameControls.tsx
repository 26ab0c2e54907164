import pauseIcon from '@assets/images/icons/pause_icon.png';
import playIcon from '@assets/images/icons/play_icon.png';
import type { ReactNode } from 'react';
import { type AccessibilityState, StyleSheet, View } from 'react-native';
import { FIRST_SPEED, type ReplaySpeed } from '@/components/match/ReplayView';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useCategoryId } from '@/core/store';
import { useMap } from '@/data/queryHooks';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  mapId: number;
  speed: ReplaySpeed;
  onChange: (speed: ReplaySpeed) => void;
}

const SPEEDS: ReplaySpeed[] = [1, 2, 4];

export function GameControls({ mapId, speed, onChange }: Props) {
  const { data: map } = useMap({ categoryId: useCategoryId(), mapId });
  const isPaused = speed === 0;
  return (
    <View style={styles.row}>
      <View style={styles.map}>
        <TranslatedText translationKey="label_map" style={styles.label}>
          MAP
        </TranslatedText>
        <PrintedText numberOfLines={2} style={styles.name}>
          {map?.name}
        </PrintedText>
      </View>
      <Control
        name={isPaused ? 'Play' : 'Pause'}
        isActive={isPaused}
        onPress={() => onChange(isPaused ? FIRST_SPEED : 0)}
      >
        <PlatformImage
          source={isPaused ? playIcon : pauseIcon}
          tintColor={isPaused ? colors.white : colors.inactive}
          contentFit="contain"
          style={styles.icon}
        />
      </Control>
      {SPEEDS.map((one) => (
        <Control
          key={one}
          name={`${one}x`}
          isActive={one === speed}
          accessibilityState={{ selected: one === speed }}
          onPress={() => onChange(one)}
        >
          <PrintedText style={[styles.speed, one === speed && styles.activeSpeed]}>{one}x</PrintedText>
        </Control>
      ))}
    </View>
  );
}

interface ControlProps {
  name: string;
  isActive: boolean;
  accessibilityState?: AccessibilityState;
  onPress: () => void;
  children: ReactNode;
}

function Control({ name, isActive, accessibilityState, onPress, children }: ControlProps) {
  return (
    <DebouncedButton
      accessibilityLabel={name}
      accessibilityState={accessibilityState}
      // Don't ignore quick second taps: a user who pauses at the right moment may want to continue immediately.
      cooldown={0}
      hitSlop={{ top: space.xs, bottom: space.xs }}
      onPress={onPress}
      style={[styles.control, isActive && styles.active]}
    >
      {children}
    </DebouncedButton>
  );
}

const SIZE = 38;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingHorizontal: space.m },
  map: { flex: 1 },
  label: { ...texts.label, alignSelf: 'flex-start' },
  name: { ...texts.figure, alignSelf: 'flex-start', textTransform: 'uppercase' },
  control: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: colors.lightPurple,
  },
  active: { backgroundColor: colors.darkPink },
  icon: { width: 14, height: 14 },
  speed: { ...fontNumberBold(), fontSize: 11, color: colors.inactive },
  activeSpeed: { color: colors.white },
});
