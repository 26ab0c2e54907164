/*
 * Draws a strip with the bonus of the card's level, a row of notches filled up to that level and,
 * once prices are known, an offer to level up. The whole row is one button that opens the upgrade
 * modal for the card's id. The level comes from the card and the prices from the caller, so either
 * may arrive first, and the strip keeps its height meanwhile.
 */
import emptyNotch from '@assets/images/icons/notch_empty_icon.png';
import fullNotch from '@assets/images/icons/notch_full_icon.png';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Card, UpgradeLevelCosts } from '@/data/records';
import { viewUpgradeCardModal } from '@/routes/collection';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { keepSignFirst } from '@/translations/keepSignFirst';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { LevelBonus } from './LevelBonus';
import { bonusPercent, LEVELS } from './levels';

interface Props {
  /**
   * The id is required because the button needs it to open the modal; the other fields may still
   * be missing.
   */
  card: Pick<Card, 'id'> & Partial<Card>;
  /** Prices of the next level; absent until they have loaded. */
  costs?: UpgradeLevelCosts;
}

/** An empty space until the level has loaded. */
export function CardLevelPanel({ card, costs }: Props) {
  // A missing level becomes 0, which the check below takes as not loaded yet.
  const { id, level = 0 } = card;
  // A price of 0 counts like a missing one. Without any price the row is disabled and shows
  // neither LEVEL UP nor MAX LEVEL.
  const hasPrice = Boolean(costs?.deruduvi || costs?.silvercoins);
  // With five levels, a card at level 5 can't be pressed even if a price is there; the price then
  // just decides whether MAX LEVEL is shown.
  const isHighest = level >= LEVELS.length;
  if (level === 0) return <View style={styles.panel} />;
  // At level 3, notches 1 to 3 are full and the rest are empty. A screen reader gets them as one
  // image named CARD LEVEL 3 instead of separate pictures.
  return (
    <View style={styles.panel}>
      <View style={styles.title}>
        <TranslatedText translationKey="label_cardLevel" style={texts.label}>
          CARD LEVEL
        </TranslatedText>
        <View style={styles.line} />
      </View>
      <DebouncedButton
        disabled={isHighest || !hasPrice}
        onPress={() => viewUpgradeCardModal(id)}
        style={styles.row}
      >
        <LevelBonus
          text={
            level === 1
              ? t('label_noBonus', 'NO BONUS')
              : `${keepSignFirst(`+${bonusPercent(card)}%`)} ${t('label_bonus', 'BONUS')}`
          }
        />
        <View
          accessible
          role="img"
          accessibilityLabel={`${t('label_cardLevel', 'CARD LEVEL')} ${level}`}
          style={styles.notches}
        >
          {LEVELS.map((notch) => (
            <PlatformImage
              key={notch}
              source={notch <= level ? fullNotch : emptyNotch}
              contentFit="contain"
              style={styles.notch}
            />
          ))}
        </View>
        {hasPrice && (
          <View style={[styles.offer, !isHighest && styles.open]}>
            {isHighest ? (
              <TranslatedText translationKey="label_maxLevel" style={[styles.word, styles.highest]}>
                MAX LEVEL
              </TranslatedText>
            ) : (
              <TranslatedText translationKey="label_levelUp" style={styles.word}>
                LEVEL UP
              </TranslatedText>
            )}
          </View>
        )}
      </DebouncedButton>
    </View>
  );
}

/**
 * The fixed height of 50 holds the row of 36 and leaves 14 for the title, so a taller row needs a
 * taller panel.
 */
const styles = StyleSheet.create({
  panel: { alignSelf: 'stretch', height: 50, paddingHorizontal: space.page },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  line: { flex: 1, height: 1, backgroundColor: '#111' },
  row: { height: 36, flexDirection: 'row', alignItems: 'center', gap: space.s },
  notches: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end' },
  // On a narrow phone, the five level marks shrink so that the texts fit.
  notch: { flexShrink: 1, width: 24, height: 24, tintColor: colors.darkGreen },
  offer: { minHeight: 24, justifyContent: 'center', paddingHorizontal: space.s, borderRadius: corner.round },
  open: { backgroundColor: colors.darkPink },
  word: { ...fontWeightBlack(), fontSize: 12, lineHeight: 18, color: colors.white },
  highest: { color: colors.inactive },
});
