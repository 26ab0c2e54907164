export { AmountSlider } from './AmountSlider';
export { BundlesAndDeals } from './BundlesAndDeals';
export { buyPack } from './ConfirmBuyPack/buyPack';
export { PackStoreItem } from './Home/PackStoreItem';
export { packMarks } from './Home/packMarks';
export { priceOf } from './price';
export { canBeBought } from './ViewPack/countdown';
export { PackStoreImage } from './ViewPack/PackStoreImage';
