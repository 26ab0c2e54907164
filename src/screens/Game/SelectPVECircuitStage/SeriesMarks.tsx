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
  iconColor: string;
  ringColor: string;
  backgroundColor: string;
}

const { darkGreen, darkPink, lightestPurple, transparent, white } = colors;

const LOOKS: Record<Mark, Look> = {
  won: { icon: checkIcon, iconColor: darkGreen, ringColor: darkGreen, backgroundColor: colors.darkGreen20 },
  lost: { icon: crossIcon, iconColor: white, ringColor: darkPink, backgroundColor: darkPink },
  skipped: { icon: slashIcon, iconColor: darkGreen, ringColor: lightestPurple, backgroundColor: transparent },
  open: { iconColor: white, ringColor: lightestPurple, backgroundColor: transparent },
};

export function SeriesMarks({ marks }: { marks: readonly Mark[] }) {
  const count = (wanted: Mark) => marks.filter((mark) => mark === wanted).length;
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={`${count('won')} ${t('label_matchesWon', 'won')}, ${count('lost')} ${t('label_matchesLost', 'lost')}, ${t('label_outOf', 'of')} ${marks.length}`}
      style={styles.row}
    >
      {marks.map((mark, index) => {
        const { icon, iconColor, ringColor, backgroundColor } = LOOKS[mark];
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: marks have no ids, and their order is fixed
          <View key={index} style={styles.row}>
            {index > 0 && <View style={[styles.line, { backgroundColor: ringColor }]} />}
            <View style={[styles.ring, { borderColor: ringColor, backgroundColor }]}>
              {icon !== undefined && (
                <PlatformImage source={icon} contentFit="contain" tintColor={iconColor} style={styles.icon} />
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
