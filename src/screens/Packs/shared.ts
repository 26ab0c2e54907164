export { BundlesAndDeals } from './BundlesAndDeals';
export { buyPack } from './ConfirmBuyPack/buyPack';
export { PackStoreItem } from './Home/PackStoreItem';
export { isNew, isSticker, itemsOf, type RevealedItem } from './items';
export { type CardPlace, SwipeDeck } from './SwipeDeck';
export { glowOf, type TierLook, tierLook } from './tierLook';
export { PackStoreImage } from './ViewPack/PackStoreImage';
export { useTimer } from './ViewPack/useTimer';
