export { CardBack } from './ViewCard/CardBack';
export { chooseCardBack } from './ViewCard/CardBack/backs';
export { CardInHand } from './ViewCard/CardInHand';
export { StickerInHand } from './ViewSticker/StickerInHand';
