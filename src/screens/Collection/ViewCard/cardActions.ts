import infoIcon from '@assets/images/icons/info_icon.png';
import marketIcon from '@assets/images/icons/market_icon.png';
import redeemIcon from '@assets/images/icons/redeemable_icon.png';
import starIcon from '@assets/images/icons/star_icon.png';
import type { Card } from '@/data/records';
import { confirmShowcase, viewCardDetails, viewConfirmRedeemModal } from '@/routes/collection';
import { openEditItem, openSellItem } from '@/routes/market';
import { t } from '@/translations/t';
import type { ActionBarItem } from './ActionBar';

interface Shown {
  card: Card;
  isCardInShowcase: boolean;
}

export function buildCardActions({ card, isCardInShowcase }: Shown): ActionBarItem[] {
  const { id: cardId, status, cardTemplate } = card;
  const star: ActionBarItem = {
    label: t('label_showcase', 'Showcase'),
    icon: starIcon,
    active: isCardInShowcase,
    handlePress: () => confirmShowcase({ isCardInShowcase, cardId, type: 'card' }),
  };
  const info: ActionBarItem = {
    label: t('screenTitle_itemInfo', 'Item Info'),
    icon: infoIcon,
    handlePress: () => viewCardDetails(cardId),
  };

  if (cardTemplate?.cardType === 'insert' && cardTemplate.insert?.isRedeemable) {
    if (status === 'redeeming') return [star, { title: t('button_redeeming', 'REDEEMING…') }];
    const redeem: ActionBarItem = {
      label: t('button_redeem', 'REDEEM'),
      icon: redeemIcon,
      handlePress: () => viewConfirmRedeemModal(card),
    };
    return status === 'market' ? [star, redeem] : [star, info, redeem];
  }

  const actions = [star, info];
  if (status === 'available') {
    actions.push({
      label: t('screenTitle_listOnMarket', 'List on Market'),
      icon: marketIcon,
      handlePress: () => openSellItem({ card }),
    });
  }
  if (card.isMarketList) {
    actions.push({
      label: t('screenTitle_editListing', 'Edit Listing'),
      icon: marketIcon,
      handlePress: () => openEditItem({ card }),
    });
  }
  return actions;
}
