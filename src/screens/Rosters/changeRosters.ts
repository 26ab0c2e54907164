import { noAnswerText } from '@/core/notices/noConnection';
import type { createScreenSlice } from '@/core/slices/createScreenSlice';
import { setUserRosters, userItemsChanged } from '@/data/queryHooks';
import type { UltimateTeamRoster } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { ApiRequestPayload, AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { setUnsettled } from './Home/slice';

type Rosters = UltimateTeamRoster[];

interface Change<Answer, Result> {
  /** Of the screen that asks for it. */
  slice: Pick<ReturnType<typeof createScreenSlice>, 'request'>;
  /** Tells this change from all others. */
  name: string;
  request: Pick<ApiRequestPayload, 'method' | 'url' | 'body'>;
  resultOf: (answer: Answer) => Result;
  /** The same result from the user's rosters, as they are once the change has been made; else nothing. */
  find: (rosters: Rosters) => Result | undefined;
  /** What the result alone tells of the rosters. It shows at once, before they are read again. */
  show?: (rosters: Rosters, result: Result) => Rosters;
  onSuccess: (result: Result) => AppAction;
  /** Gets the reason. */
  onFailure: (reason: string) => AppAction;
}

/** For changes that answer with the roster as it is now. */
export const ANSWERS_ROSTER = {
  resultOf: ({ roster }: { roster: UltimateTeamRoster }) => roster,
  show: (rosters: Rosters, roster: UltimateTeamRoster) =>
    rosters.some(({ id }) => id === roster.id)
      ? rosters.map((one) => (one.id === roster.id ? roster : one))
      : [...rosters, roster],
};

/**
 * Changes the user's rosters, or a card on one, and has everything that shows them read again. No change is made
 * twice: when its answer is lost, the rosters tell whether it was made, now and before every further try.
 */
export const changeRosters =
  <Answer, Result>(change: Change<Answer, Result>): Thunk =>
  (dispatch, getState) => {
    const { slice, name, find, show, onFailure } = change;
    const { app, auth, screens } = getState();
    const owner = { categoryId: app.category, userId: auth.user?.id ?? 0 };
    const refresh = () => userItemsChanged;

    const setLost = (isLost: boolean) => dispatch(setUnsettled({ change: name, isUnsettled: isLost }));
    const succeed =
      (result: Result): Thunk =>
      () => {
        setLost(false);
        if (show) setUserRosters(owner, (rosters) => show(rosters, result));
        dispatch(change.onSuccess(result));
      };

    const send = () =>
      slice.request<Answer>({
        ...change.request,
        refresh,
        onSuccess: (answer) => succeed(change.resultOf(answer)),
        onError: ({ response, message }) => {
          setLost(false);
          return onFailure(response || message);
        },
        onNoAnswer: () => {
          setLost(true);
          return lookUp(nothingChanged);
        },
      });
    const nothingChanged = () =>
      onFailure(t('notification_nothingChanged', 'The connection was lost. Nothing has changed.'));

    const lookUp = (orElse: () => AppAction) =>
      slice.request<{ rosters: Rosters }>({
        url: 'ultimate-team/rosters',
        query: owner,
        refresh,
        onSuccess: ({ rosters }) => {
          const result = find(recordsOf(rosters));
          return result === undefined ? orElse() : succeed(result);
        },
        onError: () => onFailure(noAnswerText()),
        onNoAnswer: () => onFailure(noAnswerText()),
      });

    dispatch(screens.rosters.Home.unsettled.includes(name) ? lookUp(send) : send());
  };
