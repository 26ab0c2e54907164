/*
 * Draws a crafting plan as a pressable row that reads as an exchange: the required items, an
 * arrow, then the prizes, with the cost below. Both sides are fans of overlapping images in which
 * the last one lies uncovered on top. The narrow boxes in the styles create the overlap, since the
 * images inside keep their full width.
 */
import backIcon from '@assets/images/icons/back_icon.png';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { Panel } from '@/components/ui/Panel';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { RowAction } from '@/components/ui/RowAction';
import type { CraftingPlan } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { CraftCost } from '../CraftCost';
import { prizeChance } from '../prizeChance';
import { ThemeImage } from '../ThemeImage';

interface Props {
  plan: CraftingPlan;
  onPress: () => void;
}

/**
 * Prizes after the third aren't shown in the row.
 */
const MAX_PRIZES = 3;

export function PlanRow({ plan, onPress }: Props) {
  const { name, requirements, prizes } = plan;
  const shownPrizes = prizes.slice(0, MAX_PRIZES);
  // This is the last prize shown, not the last one of the plan: with 5 prizes it is the third. It
  // is later compared by identity, which works because it comes from the same array that is
  // mapped. With no prizes it is undefined and nothing is compared.
  const topPrize = shownPrizes.at(-1);
  return (
    <DebouncedButton onPress={onPress} style={styles.place}>
      <Panel style={styles.row}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <View style={styles.exchange}>
          <View style={styles.fan}>
            {requirements.map(({ id, theme, count }) => (
              <View key={id} style={id === requirements.at(-1)?.id ? styles.onTop : styles.covered}>
                <ThemeImage theme={theme} name="requirement" width={WIDTH} badge={`x${count}`} />
              </View>
            ))}
          </View>
          <View style={styles.arrow}>
            <PlatformImage source={backIcon} tintColor={colors.inactive} style={styles.arrowIcon} />
          </View>
          <View style={[styles.fan, styles.prizes]}>
            {shownPrizes.map((prize) => (
              // The name isn't enough for the key: two prizes may have the same one.
              <View
                key={`${prize.name} ${prize.entityTemplateIds[0]}`}
                style={prize === topPrize ? styles.onTop : styles.covered}
              >
                <ThemeImage
                  theme={prize.theme}
                  name="prize"
                  width={WIDTH}
                  badge={prize === topPrize ? prizeChance(plan) : undefined}
                />
              </View>
            ))}
          </View>
        </View>
        <RowAction label="Craft" translationKey="button_craft">
          <CraftCost plan={plan} />
        </RowAction>
      </Panel>
    </DebouncedButton>
  );
}

/**
 * PlanRow can use this although it is declared further up, because it reads the value only when it
 * renders. The styles read it as soon as the module loads, so it must stay above them.
 */
const WIDTH = 72;

/**
 * A covered image gets a box of 72 - 32 = 40, so three images take 40 + 40 + 72 = 152. If space
 * runs out, the covered boxes shrink while the top one keeps its width, and the prizes give way
 * faster than the requirements. The minWidth of a fan keeps room for one whole image.
 */
const styles = StyleSheet.create({
  place: { marginBottom: space.m },
  row: { alignItems: 'center', gap: space.m },
  name: { ...texts.section, alignSelf: 'flex-start' },
  exchange: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    // Leaves space for the counts, which overlap the lower edge of the images.
    marginBottom: space.s,
  },
  // The images overlap. If there are many, they move closer together.
  fan: { flexShrink: 1, flexDirection: 'row', minWidth: WIDTH },
  prizes: { flexShrink: 3 },
  covered: { flexShrink: 1, width: WIDTH - 32 },
  onTop: { width: WIDTH },
  arrow: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.darkermorePurple,
  },
  arrowIcon: { width: 14, height: 14, transform: [{ rotate: '180deg' }] },
});
