export { purchaseProduct } from './Home/purchaseProduct';
export { type ShownProduct, withStoreDetails } from './Home/slice';
