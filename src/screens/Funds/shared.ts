export { BonusBadge } from './BonusBadge';
export { type ShownProduct, withStoreDetails } from './Home/slice';
export { purchaseProduct } from './payments/purchaseProduct';
export { usePayment } from './payments/usePayment';
