import { useState } from 'react';
import type { Amount, ListedPrice } from '@/data/records';
import { amountToSend, incomeOf, isAmount, isPrice, priceFor, priceText } from '../prices';

interface Typed {
  price?: string;
  income?: string;
  minOffer?: string;
}

const initialText = (amount: Amount = 0) => (Number(amount) > 0 ? priceText(amount) : '');

/** Returns the amount to send. If the user hasn't changed it, that is `listed`, exactly as the service sent it. */
const typedOrListed = (typed: string | undefined, listed: Amount | undefined) =>
  typed === undefined ? listed : amountToSend(typed);

/** When the user types a price or an income, the other is calculated from it. */
export function usePrices(listed?: ListedPrice) {
  const [typed, setTyped] = useState<Typed>({});
  const { price = initialText(listed?.price), minOffer = initialText(listed?.minOffer) } = typed;
  const { income = incomeOf(price) } = typed;
  return {
    price,
    income,
    minOffer,
    setPrice: (text: string) => setTyped({ ...typed, price: text, income: incomeOf(text) }),
    setIncome: (text: string) => setTyped({ ...typed, price: priceFor(text), income: text }),
    setMinOffer: (text: string) => setTyped({ ...typed, minOffer: text }),
    /** `minOffer` may be empty, unlike the price. */
    isValid: isPrice(price) && isPrice(income) && isAmount(minOffer),
    sentPrice: typedOrListed(typed.price, listed?.price) ?? '',
    /** If this is missing or empty, buyers can't make offers. */
    sentMinOffer: typedOrListed(typed.minOffer, listed?.minOffer),
  };
}

export type Prices = ReturnType<typeof usePrices>;
