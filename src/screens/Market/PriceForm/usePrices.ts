import { useState } from 'react';
import type { Amount, ListedPrice } from '@/data/records';
import { incomeOf, isAmount, isPrice, priceFor, priceText, sentAmount } from '../prices';

interface Typed {
  price?: string;
  income?: string;
  minOffer?: string;
}

const textOf = (amount: Amount = 0) => (Number(amount) > 0 ? priceText(amount) : '');

/** What is sent of an amount: what was typed, else what the listing has, just as it came. */
const sent = (typed: string | undefined, listed: Amount | undefined) =>
  typed === undefined ? listed : sentAmount(typed);

/** The three amounts of a listing as typed. What the buyer pays and what the seller gets follow each other. */
export function usePrices(listed?: ListedPrice) {
  const [typed, setTyped] = useState<Typed>({});
  const { price = textOf(listed?.price), minOffer = textOf(listed?.minOffer) } = typed;
  const { income = incomeOf(price) } = typed;
  return {
    price,
    income,
    minOffer,
    setPrice: (text: string) => setTyped({ ...typed, price: text, income: incomeOf(text) }),
    setIncome: (text: string) => setTyped({ ...typed, price: priceFor(text), income: text }),
    setMinOffer: (text: string) => setTyped({ ...typed, minOffer: text }),
    /** The seller would get something, and the threshold can be sent. */
    isValid: isPrice(price) && isPrice(income) && isAmount(minOffer),
    sentPrice: sent(typed.price, listed?.price) ?? '',
    /** Absent or empty: other prices are not welcome. */
    sentMinOffer: sent(typed.minOffer, listed?.minOffer),
  };
}

export type Prices = ReturnType<typeof usePrices>;
