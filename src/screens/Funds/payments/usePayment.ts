import { useAppSelector } from '@/core/store';

/**
 * Returns the state of a product's purchase, if there is one.
 * - 'inProgress': the user is paying, or the purchase is being credited.
 * - 'waiting': the purchase is paid, but couldn't be credited yet.
 */
export const usePayment = (identifier: string): 'inProgress' | 'waiting' | undefined =>
  useAppSelector(({ screens }) => {
    const { productInCheckout, payments } = screens.funds.Home;
    const states = Object.values(payments).flatMap((one) => (one.identifier === identifier ? one.state : []));
    if (productInCheckout === identifier || states.includes('sending')) return 'inProgress';
    return states.includes('waiting') ? 'waiting' : undefined;
  });
