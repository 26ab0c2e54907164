import type { Amount } from '@/data/records';
import { keepSignFirst } from '@/translations/keepSignFirst';

/** Of what the buyer pays; the market keeps the rest. */
const SELLERS_TENTHS = 9;

/** As it stands in a field: "4.50". */
export const priceText = (price: Amount) => Number(price).toFixed(2);

export const dollars = (price: Amount) => keepSignFirst(`$${priceText(price)}`);

/** What a field for amounts takes: "1,000" too, which is none and must not turn into 1.00 by losing its last digit. */
export const isTypable = (text: string) => /^[\d.,]*$/.test(text);

/** Whether a typed text is an amount, or can become one: digits, and at most two more behind a point or comma. */
export const isAmount = (text: string) => /^\d*(?:[.,]\d{0,2})?$/.test(text);

/** A typed amount as the service reads it: a comma counts as a point. Empty without any digit. */
export const sentAmount = (text: string) =>
  isAmount(text) && /\d/.test(text) ? text.replace(',', '.').replace(/\.$/, '') : '';

/** In whole cents, so that halves come out even; 0 without an amount. */
const centsOf = (text: string) => Math.round(Number(sentAmount(text)) * 100);

/** A price that one can ask for. */
export const isPrice = (text: string) => centsOf(text) > 0;

const textOf = (cents: number) => (cents > 0 ? (cents / 100).toFixed(2) : '');

/** What the seller gets of a price, as text; empty for none. */
export const incomeOf = (price: string) => textOf(Math.round((centsOf(price) * SELLERS_TENTHS) / 10));

/** The price that leaves the seller so much. */
export const priceFor = (income: string) => textOf(Math.round((centsOf(income) * 10) / SELLERS_TENTHS));
