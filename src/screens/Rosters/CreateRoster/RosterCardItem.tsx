/*
 * Draws one slot of the roster: either an empty button with the role's logo and a plus sign, or
 * the chosen card with its salary, level and bonus. `RosterCardItem` picks one by whether the slot
 * has an entry, and `FilledSlot` loads the card's template. Both start from the width of the card
 * and get the outer width from `slotWidth`, which the grid uses as well to align its frame.
 */
import { StyleSheet, View } from 'react-native';
import Card from '@/components/cards/Card';
import { cardName } from '@/components/cards/itemName';
import { RosterLevelNotches } from '@/components/rosters/RosterLevelNotches';
import { getRoleLogo, getRoleText } from '@/components/rosters/rating';
import { salaryText } from '@/components/rosters/salaryText';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { wholePercent } from '@/data/format/wholePercent';
import { useCardTemplates } from '@/data/queryHooks';
import type { RosterCard } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';
import { t } from '@/translations/t';
import { LevelingCard } from '../LevelingCard';
import type { Slot } from './slots';

interface Props {
  slot: Slot;
  /** Width of the card in the slot. */
  width: number;
  onPress: () => void;
}

/** Width of a typical card divided by its height. */
const CARD_RATIO = 0.6711297350540075;
/**
 * Covers both sides together. The slot's border takes 2 on each side, which leaves 8 of the 12 as
 * space around the card.
 */
const BORDERS_AND_PADDING = 12;

/**
 * A card that is 88 wide makes a slot of 100. Keep using this for anything that must line up with
 * the slots.
 */
export const slotWidth = (cardWidth: number) => cardWidth + BORDERS_AND_PADDING;

export function RosterCardItem({ slot: { role, entry }, width, onPress }: Props) {
  // `FilledSlot` is a component of its own, so its template query runs only for slots that hold a
  // card.
  if (entry) return <FilledSlot entry={entry} roleName={role.name} width={width} onPress={onPress} />;
  // Estimates the height of a filled slot, so that empty ones look similar. For a width of 88, the
  // card would be about 131 high, and the extra 33 makes the minimum about 164.
  const size = { width: slotWidth(width), minHeight: width / CARD_RATIO + 33 };
  return (
    <DebouncedButton
      accessibilityLabel={`${role.name}, ${t('label_empty', 'empty')}`}
      onPress={onPress}
      style={[styles.slot, styles.empty, size]}
    >
      <PlatformImage source={getRoleLogo(role.name)} tintColor={colors.white} style={styles.logo} />
      <PrintedText style={styles.role}>{getRoleText(role.name)}</PrintedText>
      <View style={styles.plus}>
        <PrintedText style={styles.plusSign}>+</PrintedText>
      </View>
    </DebouncedButton>
  );
}

/**
 * As in `Props`, `width` is that of the card and not of the whole slot.
 */
interface FilledProps {
  entry: RosterCard;
  roleName: string;
  width: number;
  onPress: () => void;
}

function FilledSlot({ entry: { card, isFlex, roleId }, roleName, width, onPress }: FilledProps) {
  const { data: [template] = [] } = useCardTemplates([card.cardTemplateId]);
  // Marks a card only if its template is known to have a player with another role than the
  // entry's. Entries in the flexible slot are exempt, and nothing is marked while the template is
  // still missing.
  const isMisplaced = !isFlex && template?.player !== undefined && template.player.playerRoleId !== roleId;
  // A card without a level counts as level 1, which also means that it shows no bonus.
  const { level = 1, levelBonus } = card;
  // The name stays empty until the template has arrived, because the card is named with its
  // template merged in.
  const name = template ? cardName({ ...card, cardTemplate: template }) : '';
  // A card with the status 'ult_team_lvl' is replaced by `LevelingCard`, but its tag, salary and
  // notches remain. The notches start at 1 even if the level is 0. The bonus needs both a level
  // above 1 and a value above 0, so a level 2 card with a bonus of 0 has none.
  return (
    <DebouncedButton
      accessibilityLabel={`${roleName}, ${name}${isMisplaced ? `, ${t('label_inWrongRole', 'in the wrong role')}` : ''}`}
      onPress={onPress}
      style={[styles.slot, { width: slotWidth(width) }, isMisplaced && styles.misplaced]}
    >
      <PrintedText style={styles.tag}>{getRoleText(roleName)}</PrintedText>
      <View style={styles.salary}>
        <PlatformImage source={getRoleLogo(roleName)} tintColor={colors.white} style={styles.smallLogo} />
        <PrintedText style={styles.amount}>{salaryText(template?.properties.salary)}</PrintedText>
      </View>
      {card.status === 'ult_team_lvl' ? (
        <LevelingCard width={width} />
      ) : (
        // Cards from 2022 on are shorter. The minimum height makes their slots as high as those of 2020 and 2021.
        <View style={[styles.card, { minHeight: 1.5 * width }]}>
          <Card card={{ ...card, cardTemplate: template }} width={width} imageSize="large" />
        </View>
      )}
      <RosterLevelNotches
        rosterLevel={Math.max(1, level)}
        color={colors.darkGreen}
        size={12}
        reverse
        style={styles.notches}
      />
      {level > 1 && levelBonus > 0 && (
        <View style={styles.bonus}>
          <PrintedText style={styles.bonusText}>{`+${wholePercent(levelBonus)}%`}</PrintedText>
        </View>
      )}
    </DebouncedButton>
  );
}

/**
 * The base of the slot's small texts. Styles that change part of it must spread it first, as
 * `plusSign` does to get a size of 12 instead of 10.
 */
const figure = { ...fontNumberBold(), fontSize: 10, color: colors.white };

/**
 * The negative margin of `tag` pulls it up over the slot's top edge. `bonus` is positioned
 * absolutely, so it sticks out by 6 on the right without moving the other content.
 */
const styles = StyleSheet.create({
  slot: {
    alignItems: 'center',
    borderWidth: 2,
    borderRadius: corner.inner,
    borderColor: colors.darkPurple,
    backgroundColor: colors.darkPurple,
  },
  misplaced: { borderColor: colors.darkPink, backgroundColor: colors.darkPink20 },
  empty: { justifyContent: 'center', gap: space.s, borderColor: colors.darkermorePurple },
  logo: { width: 50, height: 50 },
  role: { ...figure, textTransform: 'uppercase' },
  plus: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.darkermorePurple,
  },
  plusSign: { ...figure, fontSize: 12, lineHeight: 16 },
  tag: {
    ...figure,
    marginTop: -9,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: corner.badge,
    overflow: 'hidden',
    backgroundColor: colors.lightestPurple,
  },
  salary: { flexDirection: 'row', alignItems: 'center', gap: space.xs, paddingVertical: space.xs },
  smallLogo: { width: 20, height: 20 },
  amount: figure,
  card: { justifyContent: 'center' },
  notches: { paddingVertical: space.xs },
  bonus: {
    position: 'absolute',
    top: 34,
    right: -6,
    zIndex: 12,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: corner.round,
    backgroundColor: colors.darkGreen,
  },
  bonusText: figure,
});
