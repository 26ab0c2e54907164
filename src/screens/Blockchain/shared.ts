export { disableTrading, enableTrading } from './tokenSteps';
export { default as WalletSend } from './WalletSend';
export { default as WalletTake } from './WalletTake';
