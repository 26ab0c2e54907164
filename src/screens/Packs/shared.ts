export { BundlesAndDeals } from './BundlesAndDeals';
export { buyPack } from './ConfirmBuyPack/buyPack';
export { PackStoreItem } from './Home/PackStoreItem';
export { SwipeDeck } from './SwipeDeck';
export { PackStoreImage } from './ViewPack/PackStoreImage';
