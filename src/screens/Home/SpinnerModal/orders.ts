import { Conflict, done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import type { Found } from '@/core/orders/order';
import { sendOrder } from '@/core/orders/sendOrder';
import { type Ask, dataOf } from '@/core/slices/ask';
import { notRepeatedText } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import type { SpinHistory, SpinnerDetails, SpinnerItem, SpinnerUserState, SpinPrize } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { getSpinnerTimeForUser, homeSlice, reloadSpinner } from '../Home/slice';

const { BEGIN_SPIN, SET_SPIN_PRIZE, REFUSE_FREE_SPIN, SET_BUYING, ADD_SPINS } = homeSlice.actions;

const wheelOrder = () => ({
  slice: homeSlice,
  // A refusal may mean that the network has sent the request twice, and that the first one worked.
  reconcilesWhenRefused: true,
  failedTitle: t('notification_spinFailed', 'The wheel didn’t spin'),
});

/**
 * `onPrize` starts the animation, and returns whether the wheel's screen is still open. `enableWheel` lets the user spin
 * again.
 */
export const spin =
  (
    { id, items = [] }: Partial<SpinnerDetails>,
    onPrize: (result: { spinPrize: SpinPrize }) => boolean,
    enableWheel: () => void,
  ): Thunk =>
  (dispatch, getState) => {
    const query = { categoryId: getState().app.category };
    const readSpins = async (ask: Ask) => {
      const history = dataOf(await ask<SpinHistory>({ url: 'spinner/history', query }));
      return history && recordsOf(history.spins);
    };
    /**
     * Call if the wheel doesn't turn. Refetches the user's spins, so that the wheel offers a bought spin that is still
     * unused.
     */
    const end = () => {
      dispatch(reloadSpinner());
      enableWheel();
    };
    dispatch(BEGIN_SPIN());
    dispatch(
      sendOrder<SpinPrize, { earlier?: string[] }>({
        ...wheelOrder(),
        kind: 'spin wheel',
        name: `spin of wheel ${id}`,
        // Load the history: the one on the screen may lack the last spin, or one from another phone.
        snapshot: async (ask) => ({ earlier: (await readSpins(ask))?.map(({ created }) => created) }),
        request: { method: 'POST', url: 'spinner/spin', query, body: JSON.stringify({ spinnerId: id }) },
        reconcile: async (ask, { earlier }) => {
          const history = earlier && (await readSpins(ask));
          if (!history) return UNKNOWN;
          const won = history.find(({ created }) => !earlier.includes(created));
          if (!won) return NOT_DONE;
          const prize = items.find(({ name }) => name === won.name);
          return prize ? done(prize) : UNKNOWN;
        },
        onDone: (spinPrize, _, found) => (dispatch) => {
          if (found || !onPrize({ spinPrize })) dispatch(prizeToast(items, spinPrize.id, found));
          if (found) {
            end();
            return;
          }
          dispatch(getSpinnerTimeForUser());
          dispatch(SET_SPIN_PRIZE(spinPrize));
        },
        onFailed: (_, isRefused) => {
          if (isRefused) dispatch(REFUSE_FREE_SPIN());
          end();
        },
      }),
    );
  };

/** `onBought` spins the wheel, and returns whether its screen is still open. */
export const buySpin =
  (amount: number, onBought: () => boolean): Thunk =>
  (dispatch, getState) => {
    const { app, screens } = getState();
    const { spinDetails: shown, spinner } = screens.home.Home;
    const categoryId = app.category;
    const query = { categoryId };
    const readState = async (ask: Ask) => dataOf(await ask<SpinnerUserState>({ url: 'spinner/user', query }));
    dispatch(
      sendOrder<undefined, Partial<SpinnerUserState>>({
        ...wheelOrder(),
        slice: { incrementLoading: () => SET_BUYING(true), decrementLoading: () => SET_BUYING(false) },
        kind: 'buy spins',
        name: `spins of category ${categoryId}`,
        payment: {
          costType: shown.costType === 'deruduvi' ? 'deruduvi' : 'silvercoins',
          price: (shown.cost ?? 0) * amount,
        },
        snapshot: async (ask) => {
          // The service charges the current price, which may be higher than the one shown.
          const [wheel, state] = await Promise.all([
            ask<SpinnerDetails>({ url: 'spinner', query }),
            readState(ask),
          ]);
          if ('refusal' in wheel) return new Conflict(wheel.refusal);
          if ('lost' in wheel) return undefined;
          const { costType, cost } = wheel.data;
          const isAgreed = costType === shown.costType && cost <= (shown.cost ?? 0);
          return isAgreed
            ? (state ?? spinner)
            : new Conflict(t('label_priceChanged', 'The price has changed.'));
        },
        request: { method: 'POST', url: 'spinner/buy-spin', body: JSON.stringify({ amount, categoryId }) },
        reconcile: async (ask, { totalLeft = 0, lastSpin }) => {
          const now = await readState(ask);
          if (now?.totalLeft === undefined) return UNKNOWN;
          if (now.totalLeft > totalLeft) return done();
          // There is no additional spin. If the user has spun since, they may already have used the bought one.
          return now.lastSpin === lastSpin ? NOT_DONE : UNKNOWN;
        },
        onDone: (_, __, found) => (dispatch) => {
          if (!found) dispatch(ADD_SPINS(amount));
          if (!found && onBought()) return;
          // The user has left the wheel, or the response was lost. Refetch their spins, so that the wheel offers the
          // bought one.
          dispatch(getSpinnerTimeForUser());
          dispatch(boughtToast(found));
        },
        onFailed: () => void dispatch(reloadSpinner()),
        // By default, `sendOrder` refetches the user's items. Buying a spin doesn't change them.
        refresh: () => undefined,
      }),
    );
  };

/** Shows the prize to a user who doesn't see the wheel stop. */
export function prizeToast(items: readonly SpinnerItem[], prizeId: number, found?: Found) {
  const name = items.find(({ id }) => id === prizeId)?.name ?? '';
  return addNotification({
    type: 'success',
    title: t('label_youveWon', "YOU'VE WON"),
    subtitle: found === 'earlier' ? `${name}. ${notRepeatedText()}` : name,
  });
}

const boughtToast = (found?: Found) =>
  addNotification({
    type: 'success',
    title: t('notification_spinBought', 'Your spin is ready'),
    subtitle:
      found === 'earlier'
        ? notRepeatedText()
        : t('notification_spinAtWheel', 'It’s waiting at the prize wheel.'),
  });

export const notifyBalance = () =>
  addNotification({ title: 'Not enough balance', subtitle: "You can't afford an extra spin" });
