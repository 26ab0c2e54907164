import { useAppSelector } from '@/core/store';

/**
 * What becomes of a product that is being bought: `underWay` in the store or on the way into the account, `waiting`
 * when it is paid for and the service hasn't credited it.
 */
export const usePayment = (identifier: string): 'underWay' | 'waiting' | undefined =>
  useAppSelector(({ screens }) => {
    const { atTill, payments } = screens.funds.Home;
    const states = Object.values(payments).flatMap((one) => (one.identifier === identifier ? one.state : []));
    if (atTill === identifier || states.includes('sending')) return 'underWay';
    return states.includes('waiting') ? 'waiting' : undefined;
  });
