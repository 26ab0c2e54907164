export { listingTable } from './listingTable';
export { delistMarketItem } from './Sell/delistMarketItem';
