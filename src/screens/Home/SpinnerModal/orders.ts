import { type Ask, dataOf } from '@/core/slices/ask';
import { type Found, Overtaken } from '@/core/slices/order';
import { sendOrder } from '@/core/slices/sendOrder';
import { notRepeatedText } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import type { SpinHistory, SpinnerDetails, SpinnerItem, SpinnerUserState, SpinPrize } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { getSpinnerTimeForUser, homeSlice, reloadSpinner } from '../Home/slice';

const { BEGIN_SPIN, SET_SPIN_PRIZE, REFUSE_FREE_SPIN, SET_BUYING, ADD_SPINS } = homeSlice.actions;

/** What the order of a spin is like, and that of its purchase. */
const wheelOrder = () => ({
  slice: homeSlice,
  // The network may have repeated it by itself, and only the second one was refused.
  looksWhenRefused: true,
  failedTitle: t('notification_spinFailed', 'The wheel didn’t spin'),
});

/**
 * The history is left to the wheel's screen: it would tell the prize while the wheel still turns. `onPrize` turns the
 * wheel, and tells whether it is still there; `giveBack` lets it be turned again.
 */
export const spin =
  (
    { id, items = [] }: Partial<SpinnerDetails>,
    onPrize: (result: { spinPrize: SpinPrize }) => boolean,
    giveBack: () => void,
  ): Thunk =>
  (dispatch, getState) => {
    const query = { categoryId: getState().app.category };
    const readSpins = async (ask: Ask) => {
      const history = dataOf(await ask<SpinHistory>({ url: 'spinner/history', query }));
      return history && recordsOf(history.spins);
    };
    /** The user's spins are read again, so that one that was paid for is offered at once. */
    const end = () => {
      dispatch(reloadSpinner());
      giveBack();
    };
    dispatch(BEGIN_SPIN());
    dispatch(
      sendOrder<SpinPrize, { earlier?: string[] }>({
        ...wheelOrder(),
        name: `spin of wheel ${id}`,
        // What the screen shows may lack the last one, or another phone's.
        note: async (ask) => ({ earlier: (await readSpins(ask))?.map(({ created }) => created) }),
        request: { method: 'POST', url: 'spinner/spin', query, body: JSON.stringify({ spinnerId: id }) },
        findOut: async (ask, { earlier }) => {
          const history = earlier && (await readSpins(ask));
          if (!history) return undefined;
          const won = history.find(({ created }) => !earlier.includes(created));
          return won ? items.find(({ name }) => name === won.name) : false;
        },
        onDone: (spinPrize, _, found) => (then) => {
          if (found || !onPrize({ spinPrize })) then(prizeToast(items, spinPrize.id, found));
          if (found) {
            end();
            return;
          }
          then(getSpinnerTimeForUser());
          then(SET_SPIN_PRIZE(spinPrize));
        },
        onFailed: (_, isRefused) => {
          if (isRefused) dispatch(REFUSE_FREE_SPIN());
          end();
        },
      }),
    );
  };

/** `onBought` turns the wheel, and tells whether it is still there. */
export const buySpin =
  (amount: number, onBought: () => boolean): Thunk =>
  (dispatch, getState) => {
    const { app, screens } = getState();
    const { spinDetails: shown, spinner } = screens.home.Home;
    const categoryId = app.category;
    const query = { categoryId };
    const readState = async (ask: Ask) => dataOf(await ask<SpinnerUserState>({ url: 'spinner/user', query }));
    dispatch(
      sendOrder<unknown, Partial<SpinnerUserState>>({
        ...wheelOrder(),
        slice: { incrementLoading: () => SET_BUYING(true), decrementLoading: () => SET_BUYING(false) },
        name: `spins of category ${categoryId}`,
        payment: {
          costType: shown.costType === 'deruduvi' ? 'deruduvi' : 'silvercoins',
          price: (shown.cost ?? 0) * amount,
        },
        note: async (ask) => {
          // The service takes whatever a spin costs by then.
          const [wheel, state] = await Promise.all([
            ask<SpinnerDetails>({ url: 'spinner', query }),
            readState(ask),
          ]);
          if ('refusal' in wheel) return new Overtaken(wheel.refusal);
          if ('lost' in wheel) return undefined;
          const { costType, cost } = wheel.data;
          const isAgreed = costType === shown.costType && cost <= (shown.cost ?? 0);
          return isAgreed
            ? (state ?? spinner)
            : new Overtaken(t('label_priceChanged', 'The price has changed.'));
        },
        request: { method: 'POST', url: 'spinner/buy-spin', body: JSON.stringify({ amount, categoryId }) },
        findOut: async (ask, { totalLeft = 0, lastSpin }) => {
          const now = await readState(ask);
          if (now?.totalLeft === undefined) return undefined;
          // One that has been turned since may be the bought one.
          return now.totalLeft > totalLeft || (now.lastSpin === lastSpin ? false : undefined);
        },
        onDone: (_, __, found) => (then) => {
          if (!found) then(ADD_SPINS(amount));
          if (!found && onBought()) return;
          // Who has left meanwhile finds it as a free spin, and sees it turn.
          then(getSpinnerTimeForUser());
          then(boughtToast(found));
        },
        onFailed: () => void dispatch(reloadSpinner()),
        // It is for spins alone.
        refresh: () => undefined,
      }),
    );
  };

/** For whoever doesn't see the wheel stop. */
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
