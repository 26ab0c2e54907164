import checkIcon from '@assets/images/icons/check_icon.png';
import crossIcon from '@assets/images/icons/close_icon.png';
import slashIcon from '@assets/images/icons/slash_icon.png';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { corner } from '@/theme/scale';
import { t } from '@/translations/t';
import type { Mark } from '../circuits/stages';

interface Look {
  icon?: number;
  ink: string;
  ring: string;
  ground: string;
}

const { darkGreen, darkPink, lightestPurple, transparent, white } = colors;

const LOOKS: Record<Mark, Look> = {
  won: { icon: checkIcon, ink: darkGreen, ring: darkGreen, ground: colors.darkGreen20 },
  lost: { icon: crossIcon, ink: white, ring: darkPink, ground: darkPink },
  spared: { icon: slashIcon, ink: darkGreen, ring: lightestPurple, ground: transparent },
  open: { ink: white, ring: lightestPurple, ground: transparent },
};

/** The matches of a series as a chain of rings. */
export function SeriesMarks({ marks }: { marks: readonly Mark[] }) {
  const count = (wanted: Mark) => marks.filter((mark) => mark === wanted).length;
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={`${count('won')} ${t('label_matchesWon', 'won')}, ${count('lost')} ${t('label_matchesLost', 'lost')}, ${t('label_outOf', 'of')} ${marks.length}`}
      style={styles.row}
    >
      {marks.map((mark, place) => {
        const { icon, ink, ring, ground } = LOOKS[mark];
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a match is known by its place alone
          <View key={place} style={styles.row}>
            {place > 0 && <View style={[styles.line, { backgroundColor: ring }]} />}
            <View style={[styles.ring, { borderColor: ring, backgroundColor: ground }]}>
              {icon !== undefined && (
                <PlatformImage source={icon} contentFit="contain" tintColor={ink} style={styles.icon} />
              )}
            </View>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  line: { width: 8, height: 2 },
  ring: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: corner.round,
  },
  icon: { width: 10, height: 10 },
});
