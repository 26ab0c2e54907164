/*
 * Shows the sums of a trade in one row: the user's on the left, the title in the middle and the
 * other user's on the right. It calculates nothing: both figures come from `delta` and share one
 * state, so they are faint or unknown together.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { ScoreFigure } from './ScoreFigure';
import type { Delta } from './useDelta';

/**
 * Used as a minimum height, so the bar grows if its texts need more room.
 */
export const DELTA_HEIGHT = 60;

interface Props {
  title: string;
  /**
   * Left out, it takes no space. An empty string would still render a line.
   */
  note?: string;
  delta: Delta;
  /** Name of the other user. */
  username: string;
}

export const DeltaBar = ({ title, note, delta: { yours, theirs, state }, username }: Props) => (
  <View accessibilityLabel={title} style={styles.bar}>
    <View style={styles.side}>
      <Text style={styles.name}>{t('label_you', 'You')}</Text>
      <ScoreFigure isSum change={yours} state={state} />
    </View>
    <View style={styles.middle}>
      <Text style={styles.title}>{title}</Text>
      {note !== undefined && <Text style={styles.note}>{note}</Text>}
    </View>
    <View style={[styles.side, styles.right]}>
      <Text numberOfLines={1} style={styles.name}>
        {username}
      </Text>
      <ScoreFigure isSum change={theirs} state={state} />
    </View>
  </View>
);

/**
 * The middle has a fixed width and both sides share the rest equally, which keeps the title
 * centred whatever the length of the username.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: DELTA_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.page,
    paddingVertical: space.xs,
    backgroundColor: colors.darkPurple,
  },
  // Don't stretch the texts: Arabic ones would then be on the wrong side.
  side: { flex: 1, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  name: texts.note,
  middle: { width: 92 },
  title: { ...texts.label, textAlign: 'center' },
  note: { ...texts.note, textAlign: 'center' },
});
