export { purchaseProduct } from './Home/purchaseProduct';
export {
  fetchFundProducts,
  fetchProducts,
  type ShownProduct,
  withStoreDetails,
} from './Home/slice';
