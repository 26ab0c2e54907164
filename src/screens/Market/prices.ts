import type { Amount } from '@/data/records';
import { keepSignFirst } from '@/translations/keepSignFirst';

/** The seller gets nine tenths of the price. The rest is the market's commission. */
const SELLER_TENTHS = 9;

export const priceText = (price: Amount) => Number(price).toFixed(2);

export const dollars = (price: Amount) => keepSignFirst(`$${priceText(price)}`);

/**
 * Whether the user can type this text as a price. Invalid amounts such as "1,000" are allowed: if the field refused
 * the last 0, "1,00" would remain, which is one dollar.
 */
export const isTypable = (text: string) => /^[\d.,]*$/.test(text);

/** Whether a text is a valid amount, or the beginning of one: digits, with at most two after a point or comma. */
export const isAmount = (text: string) => /^\d*(?:[.,]\d{0,2})?$/.test(text);

/** Converts a typed amount into the service's format, without a decimal comma. Empty if the amount isn't valid. */
export const amountToSend = (text: string) =>
  isAmount(text) && /\d/.test(text) ? text.replace(',', '.').replace(/\.$/, '') : '';

/** Whole cents avoid rounding errors. Returns 0 if the text isn't a valid amount. */
const centsOf = (text: string) => Math.round(Number(amountToSend(text)) * 100);

export const isPrice = (text: string) => centsOf(text) > 0;

const textOf = (cents: number) => (cents > 0 ? (cents / 100).toFixed(2) : '');

/** Empty if the price isn't valid. */
export const incomeOf = (price: string) => textOf(Math.round((centsOf(price) * SELLER_TENTHS) / 10));

/** Empty if the income isn't valid. */
export const priceFor = (income: string) => textOf(Math.round((centsOf(income) * 10) / SELLER_TENTHS));
