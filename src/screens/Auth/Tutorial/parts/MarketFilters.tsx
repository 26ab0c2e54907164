/*
 * Draws a dimmed row of four equally wide labels from the script's texts, three of them with an
 * icon. It is static: the row takes no touches and keeps no state.
 */
import packIcon from '@assets/images/icons/pack_icon.png';
import profileIcon from '@assets/images/icons/profile_icon.png';
import teamIcon from '@assets/images/icons/team_icon.png';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import type { TutorialScript } from '../script';
import { ScriptText } from './ScriptText';

/** Looks like filters for the market, but can't be used. */
export function MarketFilters({ texts: labels }: Pick<TutorialScript, 'texts'>) {
  // The English text also serves as the React key below, so the four labels must differ. An entry
  // without `icon` renders no image.
  const filters = [
    { text: labels.price },
    { text: labels.team, icon: teamIcon },
    { text: labels.player, icon: profileIcon },
    { text: labels.type, icon: packIcon },
  ];
  return (
    <View style={styles.row}>
      {filters.map(({ text, icon }) => (
        <View key={text.text} style={styles.filter}>
          {icon !== undefined && <PlatformImage source={icon} contentFit="contain" style={styles.icon} />}
          <ScriptText text={text} allowFontScaling={false} style={texts.label} />
        </View>
      ))}
    </View>
  );
}

/**
 * With `flex: 1` the filters share the row equally. That leaves little width, so labels that grew
 * with the system's font size could soon overflow.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.s, opacity: 0.3, pointerEvents: 'none' },
  filter: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    paddingVertical: space.s,
    borderRadius: corner.badge,
    backgroundColor: colors.lightPurple,
  },
  icon: { width: 14, height: 14 },
});
