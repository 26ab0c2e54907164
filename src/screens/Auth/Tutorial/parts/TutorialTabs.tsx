import { type ImageRequireSource, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import type { TutorialText } from '../script';
import { Line } from './Line';

interface Props {
  /** The first is the open one. */
  tabs: { text: TutorialText; icon?: ImageRequireSource }[];
  style?: StyleProp<ViewStyle>;
}

/** Tabs as the app has them, only to look at. */
export const TutorialTabs = ({ tabs, style }: Props) => (
  <View style={[styles.tabs, style]}>
    {tabs.map(({ text, icon }, place) => (
      <View key={text.text} style={[styles.tab, place === 0 && styles.open]}>
        {icon !== undefined && <PlatformImage source={icon} contentFit="contain" style={styles.icon} />}
        <Line of={text} style={styles.text} />
      </View>
    ))}
  </View>
);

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
  open: { borderColor: colors.darkPink },
  icon: { width: 16, height: 16 },
  text: texts.button,
});
