/*
 * Draws the bar that shows the active season and, when pressed, hands control back to the parent.
 * It keeps no state: the season comes in as a prop, `formatSeason` turns it into a display name,
 * and a press runs the given callback. So a newly chosen season shows up once the parent renders
 * again with another `season`.
 */
import moreIcon from '@assets/images/icons/more_icon.png';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { formatSeason } from '@/data/format/seasons';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightSemiBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props {
  /**
   * May be undefined, for example before a season is known. The `?.` after `formatSeason` covers a
   * season without a result: the bar then keeps its label and leaves the name blank.
   */
  season: string | number | undefined;
  /**
   * Passed straight to the button, so the parent decides what choosing a season means.
   */
  handlePressSeason?: () => void;
}

export function SeasonSelector({ season, handlePressSeason }: Props) {
  return (
    <DebouncedButton onPress={handlePressSeason} style={styles.bar}>
      <View style={styles.words}>
        <Text style={styles.label}>Active</Text>
        <Text style={styles.season}>{formatSeason(season)?.name}</Text>
      </View>
      <View style={styles.more}>
        <PlatformImage source={moreIcon} contentFit="contain" style={styles.icon} />
      </View>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: space.page,
    paddingLeft: space.m,
    paddingRight: 1,
    borderWidth: 1,
    borderColor: colors.midPurple,
    borderRadius: corner.badge,
  },
  words: { flex: 1 },
  label: {
    ...fontWeightSemiBold(),
    color: colors.darkGreen50,
    fontSize: 8,
    lineHeight: 11,
    textTransform: 'uppercase',
  },
  season: {
    ...fontNumberBold(),
    fontSize: 12,
    lineHeight: 17,
    color: colors.white,
    textTransform: 'uppercase',
  },
  more: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.badge,
    backgroundColor: colors.darkPurple,
  },
  icon: { width: 12, height: 12, tintColor: colors.inactive },
});
