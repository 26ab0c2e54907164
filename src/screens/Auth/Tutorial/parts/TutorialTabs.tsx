/*
 * Draws a row of equally wide tabs from the given texts and optional icons, with a pink line below
 * the first one. The selection follows from the position alone, so the order of `tabs` matters,
 * and the English texts must differ because they are the React keys.
 */
import { type ImageRequireSource, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import type { TutorialText } from '../script';
import { ScriptText } from './ScriptText';

interface Props {
  /** The first tab looks selected. */
  tabs: { text: TutorialText; icon?: ImageRequireSource }[];
  style?: StyleProp<ViewStyle>;
}

/** Looks like the app's tabs, but can't be used. */
export const TutorialTabs = ({ tabs, style }: Props) => (
  <View style={[styles.tabs, style]}>
    {tabs.map(({ text, icon }, index) => (
      <View key={text.text} style={[styles.tab, index === 0 && styles.selected]}>
        {icon !== undefined && <PlatformImage source={icon} contentFit="contain" style={styles.icon} />}
        <ScriptText text={text} style={styles.text} />
      </View>
    ))}
  </View>
);

/**
 * Unselected tabs have a border of the same width in a transparent colour, so the selected tab's
 * text stays level with the others.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', pointerEvents: 'none' },
  tab: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingVertical: space.m,
    borderBottomWidth: 6,
    borderColor: colors.transparent,
  },
  selected: { borderColor: colors.darkPink },
  icon: { width: 16, height: 16 },
  text: texts.button,
});
