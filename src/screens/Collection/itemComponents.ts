export { CardBack } from './ViewCard/CardBack';
export { chooseCardBack } from './ViewCard/CardBack/backs';
export { CardWithActions } from './ViewCard/CardWithActions';
export { StickerWithActions } from './ViewSticker/StickerWithActions';
