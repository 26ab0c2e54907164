/*
 * Takes the place of a card in the offer when there is no card to draw. The parent chooses the
 * case through `onRetry`: with it, the user can try to load the card again, and without it,
 * `NewOwnerMessage` appears. In both cases a press on the tile calls `onRemove`, and the card's
 * impact is reported as 'unknown'.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { BADGE_ICONS } from '@/components/cards/badges';
import { cardHeight } from '@/components/cards/seasons';
import { TileFrame } from '@/components/cards/tile/TileFrame';
import { TileMarks } from '@/components/cards/tile/TileMarks';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PillButton } from '@/components/ui/PillButton';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import type { SetImpact } from '../score/useDelta';
import { NewOwnerMessage } from '../table/NewOwnerMessage';
import { TradedItem } from '../table/TradedItem';
import type { MaxSize } from '../table/TradeSide';

interface Props {
  cardId: number;
  maxSize: MaxSize;
  setImpact?: SetImpact;
  /** Absent if the owner no longer has the card. */
  onRetry?: () => void;
  onRemove: () => void;
}

export function UnavailableCard({ cardId, maxSize, setImpact, onRetry, onRemove }: Props) {
  // `setImpact` is optional, so without it nothing is reported. As an effect event, this sees the
  // newest props although the effect below doesn't list them.
  const report = useEffectEvent(() => setImpact?.({ id: cardId, impact: 'unknown' }));
  // Depends on the id alone: another card in the same place needs its own report.
  useEffect(() => report(), [cardId]);

  // The smaller of the height that is available and the height that a card has at the full width.
  // The width then follows from the height, so the tile never gets wider than `maxSize.width`.
  const height = Math.min(maxSize.height, cardHeight(undefined, maxSize.width));
  const width = height / cardHeight(undefined, 1);
  return (
    <TradedItem
      image={
        <DebouncedButton
          shortCooldown
          accessibilityLabel={t('button_removeCard', 'Remove card')}
          onPress={onRemove}
        >
          <TileFrame width={width} height={height}>
            <TileMarks badges={[BADGE_ICONS.removeBadge]} width={width} />
          </TileFrame>
        </DebouncedButton>
      }
    >
      {onRetry ? (
        <>
          <TranslatedText translationKey="label_couldNotLoad" multiline style={styles.message}>
            We couldn’t load this.
          </TranslatedText>
          <PillButton size="small" label="TRY AGAIN" translationKey="button_tryAgain" onPress={onRetry} />
        </>
      ) : (
        <NewOwnerMessage />
      )}
    </TradedItem>
  );
}

const styles = StyleSheet.create({ message: { ...texts.note, width: 116, marginBottom: space.s } });
