/*
 * Draws an empty tile with a remove badge where the card's picture would be, so the user can still
 * take the card out with `onRemove`. Beside it is a message with a retry button or, without
 * `onRetry`, `NewOwner`. It also tells the score, through `setImpact`, that the impact of this
 * card is unknown.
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
import { NewOwner } from '../table/NewOwner';
import { TradedItem } from '../table/TradedItem';
import type { Room } from '../table/TradeSide';

interface Props {
  cardId: number;
  room: Room;
  setImpact?: SetImpact;
  /** Absent when the card has a new owner. */
  onRetry?: () => void;
  onRemove: () => void;
}

/** Stands for a card of the offer that could not be loaded, or can't be traded any more. */
export function LostCard({ cardId, room, setImpact, onRetry, onRemove }: Props) {
  // The effect event calls the latest `setImpact` without making it a dependency, so a new
  // function from the parent doesn't cause another report.
  const report = useEffectEvent(() => setImpact?.({ id: cardId, impact: 'unknown' }));
  // Reports after mounting, and again if this instance is given another `cardId`.
  useEffect(() => report(), [cardId]);

  const height = Math.min(room.height, cardHeight(undefined, room.width));
  // Turns the height back into a width by dividing by the height of a card of width 1, so a tile
  // limited by `room.height` keeps its shape.
  const width = height / cardHeight(undefined, 1);
  return (
    <TradedItem
      picture={
        <DebouncedButton
          shortCooldown
          accessibilityLabel={t('button_removeCard', 'Remove the card')}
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
        <NewOwner />
      )}
    </TradedItem>
  );
}

const styles = StyleSheet.create({ message: { ...texts.note, width: 116, marginBottom: space.s } });
