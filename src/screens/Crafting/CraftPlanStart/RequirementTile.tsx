import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import type { CraftingRequirement } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontWeightSemiBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text, useFontScale } from '@/theme/Text';
import { t } from '@/translations/t';
import { ThemeImage } from '../ThemeImage';

interface Props {
  requirement: CraftingRequirement;
  ownedCount: number;
  selectedCount: number;
  disabled: boolean;
  onPress: () => void;
}

/** Lets two tiles fit side by side on screens that are at least 360 points wide. Grows with the font size. */
const MIN_WIDTH = 155;

export function RequirementTile({ requirement, ownedCount, selectedCount, disabled, onPress }: Props) {
  const fontScale = useFontScale();
  const { name, count, theme } = requirement;
  const isEnough = selectedCount >= count;
  const countColor = isEnough ? colors.darkTeal : selectedCount > 0 ? colors.fusionYellow : colors.darkPink;
  const title = theme?.treatment?.name ?? name;
  return (
    <DebouncedButton
      accessibilityLabel={`${title}, ${selectedCount}/${count}`}
      disabled={disabled}
      onPress={onPress}
      style={[styles.tile, { flexBasis: MIN_WIDTH * fontScale }]}
    >
      <View style={[styles.head, isEnough && { backgroundColor: colors.darkGreen30 }]}>
        <Text style={styles.owned}>{`${ownedCount} ${t('label_owned', 'OWNED')}`}</Text>
      </View>
      <View style={[styles.body, isEnough && { backgroundColor: colors.darkGreen10 }]}>
        {theme && <ThemeImage theme={theme} name="requirement" width={50} />}
        <View style={styles.words}>
          {theme?.treatment && (
            <Text style={[styles.season, isEnough && { color: colors.darkGreen60 }]}>
              {`${t('label_season', 'SEASON')} ${theme.treatment.season}`}
            </Text>
          )}
          <Text numberOfLines={3} style={styles.name}>
            {title}
          </Text>
          <Text style={[styles.count, { color: countColor }]}>{`${selectedCount}/${count}`}</Text>
        </View>
      </View>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  tile: { flexGrow: 1, borderRadius: corner.card, overflow: 'hidden', backgroundColor: colors.darkerPurple },
  head: { paddingVertical: space.xs, paddingHorizontal: space.m, backgroundColor: colors.lightPurple },
  owned: { ...texts.label, color: colors.white },
  body: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.m,
    paddingHorizontal: space.s,
    backgroundColor: colors.darkPurple,
  },
  words: { flex: 1 },
  season: texts.label,
  name: { ...texts.body, ...fontWeightSemiBold(), color: colors.white },
  count: { marginTop: space.xs, fontFamily: 'Russo One', fontSize: 22, lineHeight: 28 },
});
