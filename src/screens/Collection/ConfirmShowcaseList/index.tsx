/*
 * Asks whether a card or sticker should be added to the profile showcase or removed from it, and
 * dispatches the change once the user confirms. A single flag decides the direction, which selects
 * both the question and the change, so the two can't disagree.
 */
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { toggleShowcase } from './toggleShowcase';

/**
 * The keys have to match the values used for the lookup: the direction first, then the type. For
 * 'out' and 'sticker', the dialog asks about removing a sticker.
 */
const QUESTIONS = {
  in: {
    title: { title: 'ADD TO SHOWCASE', titleTranslationKey: 'addToShowcase' },
    card: {
      message: 'Are you sure you want to add this card to your profile showcase?',
      messageTranslationKey: 'label_areYouSureAddCardShowcase',
    },
    sticker: {
      message: 'Are you sure you want to add this sticker to your profile showcase?',
      messageTranslationKey: 'label_areYouSureAddStickerShowcase',
    },
  },
  out: {
    title: { title: 'REMOVE FROM SHOWCASE', titleTranslationKey: 'removeFromShowcase' },
    card: {
      message: 'Are you sure you want to remove this card from your profile showcase?',
      messageTranslationKey: 'label_areYouSureRemoveCardShowcase',
    },
    sticker: {
      message: 'Are you sure you want to remove this sticker from your profile showcase?',
      messageTranslationKey: 'label_areYouSureRemoveStickerShowcase',
    },
  },
};

export default function ConfirmShowcaseList({
  componentId,
  isCardInShowcase,
  type,
  cardId,
  stickerId,
}: ShownScreenProps<'nuvra.screens.collection.ConfirmShowcaseList'>) {
  const dispatch = useAppDispatch();
  // The loading state is that of the `ViewCard` screen, as this dialog has none of its own.
  const isSending = useAppSelector(({ screens }) => screens.collection.ViewCard.loading > 0);
  const direction = isCardInShowcase ? 'out' : 'in';
  const id = type === 'card' ? cardId : stickerId;
  const close = () => dismissOverlay(componentId);
  const confirm = () => {
    // Comparing with undefined lets an id of 0 through. The dialog isn't closed here but by
    // `onDone`, so it can show the loading state until then.
    if (id !== undefined) dispatch(toggleShowcase({ type, id, direction, onDone: close }));
  };
  return (
    <BottomActionSheet
      {...QUESTIONS[direction].title}
      {...QUESTIONS[direction][type]}
      actions={[{ label: 'CONFIRM', success: true, loading: isSending, handlePress: confirm }]}
      onCancel={close}
      isSending={isSending}
    />
  );
}
