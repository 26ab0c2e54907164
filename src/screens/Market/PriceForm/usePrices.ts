import { useState } from 'react';
import { incomeOf, isPrice, priceFor, sentAmount } from '../prices';

/** The three amounts of a listing as typed. What the buyer pays and what the seller gets follow each other. */
export function usePrices(first: { price?: number; minOffer?: number | null } = {}) {
  const [price, setPriceText] = useState(first.price?.toFixed(2) ?? '');
  const [income, setIncomeText] = useState(() => incomeOf(price));
  const [minOffer, setMinOffer] = useState(first.minOffer ? first.minOffer.toFixed(2) : '');
  return {
    price,
    income,
    minOffer,
    setPrice(typed: string) {
      setPriceText(typed);
      setIncomeText(incomeOf(typed));
    },
    setIncome(typed: string) {
      setIncomeText(typed);
      setPriceText(priceFor(typed));
    },
    setMinOffer,
    /** The seller would get something. */
    isValid: isPrice(price) && isPrice(income),
    sentPrice: sentAmount(price),
    /** Null: other prices are not welcome. */
    sentMinOffer: sentAmount(minOffer) === '' ? null : Number(sentAmount(minOffer)),
  };
}

export type Prices = ReturnType<typeof usePrices>;
