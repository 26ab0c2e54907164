export { delistMarketItem } from './Sell/delistMarketItem';
