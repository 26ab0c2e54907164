import { addNotification } from '@/core/notices/slice';
import { dataOf } from '@/core/slices/ask';
import { sendOrder } from '@/core/slices/sendOrder';
import type { SpinHistory, SpinnerDetails, SpinnerUserState, SpinPrize } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { Dispatch, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { getSpinnerTimeForUser, homeSlice, reloadSpinner } from '../Home/slice';

const { BEGIN_SPIN, SET_SPIN_PRIZE, BEGIN_BUYING, END_BUYING } = homeSlice.actions;

/**
 * Of a spin or a purchase that failed, as far as anybody knows. The user's spins are read again, so that one that was
 * paid for is offered at once.
 */
const failed = (onFailure: () => void, dispatch: Dispatch) => ({
  failedTitle: t('notification_spinFailed', 'The wheel did not turn'),
  onFailed: () => {
    dispatch(reloadSpinner());
    onFailure();
  },
});

/** The history is left to the wheel's screen: it would tell the prize while the wheel still turns. */
export const spin =
  (
    { id, items = [] }: Partial<SpinnerDetails>,
    onPrize: (result: { spinPrize: SpinPrize }) => void,
    onFailure: () => void,
  ): Thunk =>
  (dispatch, getState) => {
    const { app, screens } = getState();
    const query = { categoryId: app.category };
    dispatch(BEGIN_SPIN());
    dispatch(
      sendOrder<SpinPrize, { earlier?: string[] }>({
        ...failed(onFailure, dispatch),
        slice: homeSlice,
        name: `spin of wheel ${id}`,
        note: { earlier: screens.home.Home.spinHistory.spins?.map(({ created }) => created) },
        request: { method: 'POST', url: 'spinner/spin', query, body: JSON.stringify({ spinnerId: id }) },
        findOut: async (ask, { earlier }) => {
          const history = earlier && dataOf(await ask<SpinHistory>({ url: 'spinner/history', query }));
          if (!history) return undefined;
          const won = recordsOf(history.spins).find(({ created }) => !earlier.includes(created));
          return won ? items.find(({ name }) => name === won.name) : false;
        },
        onDone: (spinPrize) => (then) => {
          onPrize({ spinPrize });
          then(getSpinnerTimeForUser());
          then(SET_SPIN_PRIZE(spinPrize));
        },
      }),
    );
  };

export const buySpin =
  (amount: number, onBought: () => void, onFailure: () => void): Thunk =>
  (dispatch, getState) => {
    const { app, screens } = getState();
    const categoryId = app.category;
    const end = (bought: number) => dispatch(END_BUYING(bought));
    dispatch(BEGIN_BUYING());
    dispatch(
      sendOrder<unknown, number>({
        ...failed(() => {
          end(0);
          onFailure();
        }, dispatch),
        slice: homeSlice,
        name: `spins of category ${categoryId}`,
        note: screens.home.Home.spinner.totalLeft ?? 0,
        request: { method: 'POST', url: 'spinner/buy-spin', body: JSON.stringify({ amount, categoryId }) },
        findOut: async (ask, before) => {
          const state = dataOf(await ask<SpinnerUserState>({ url: 'spinner/user', query: { categoryId } }));
          return state?.totalLeft === undefined ? undefined : state.totalLeft > before;
        },
        onDone: () => () => {
          end(amount);
          onBought();
        },
        // It is for spins alone.
        refresh: () => undefined,
      }),
    );
  };

export const notifyBalance = () =>
  addNotification({ title: 'Not enough balance', subtitle: "You can't afford an extra spin" });
