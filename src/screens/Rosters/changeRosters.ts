import { noAnswerText, nothingChangedText } from '@/core/notices/noConnection';
import { type AskingSlice, askThrough, dataOf, type Question } from '@/core/slices/ask';
import { setUserRosters, userItemsChanged } from '@/data/queryHooks';
import type { UltimateTeamRoster } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { AppAction, Thunk } from '@/network/types';
import { setUnsettled } from './Home/slice';

type Rosters = UltimateTeamRoster[];

interface Change<Answer, Result> {
  /** Of the screen that asks for it. */
  slice: AskingSlice;
  /** Tells this change from all others. */
  name: string;
  request: Question;
  resultOf: (answer: Answer) => Result;
  /** The same result from the user's rosters, as they are once the change has been made; else nothing. */
  find: (rosters: Rosters) => Result | undefined;
  /** The rosters as the change alone leaves them. They show at once, before they are read again. */
  show?: (rosters: Rosters, result: Result) => Rosters;
  onSuccess: (result: Result) => AppAction;
  /** Gets the reason. */
  onFailure: (reason: string) => AppAction;
}

type Outcome<Result> = { result: Result } | { reason: string };

/**
 * Changes the user's rosters, or a card on one, and has everything that shows them read again. No change is made
 * twice: when its answer is lost, the rosters tell whether it was made, now and before every further try.
 */
export const changeRosters =
  <Answer, Result>(change: Change<Answer, Result>): Thunk =>
  async (dispatch, getState) => {
    const { slice, name, request, resultOf, find, show, onSuccess, onFailure } = change;
    const { app, auth, screens } = getState();
    const owner = { categoryId: app.category, userId: auth.user?.id ?? 0 };
    const ask = askThrough(slice, dispatch);
    const setLost = (isLost: boolean) => dispatch(setUnsettled({ change: name, isUnsettled: isLost }));

    /** Gives nothing when the change hasn't been made. */
    const findOut = async (): Promise<Outcome<Result> | undefined> => {
      const answer = dataOf(await ask<{ rosters: Rosters }>({ url: 'ultimate-team/rosters', query: owner }));
      if (!answer) return { reason: noAnswerText() };
      const result = find(recordsOf(answer.rosters));
      return result === undefined ? undefined : { result };
    };
    const send = async (): Promise<Outcome<Result>> => {
      const reply = await ask<Answer>(request);
      setLost('lost' in reply);
      if ('data' in reply) return { result: resultOf(reply.data) };
      if ('refusal' in reply) return { reason: reply.refusal };
      return (await findOut()) ?? { reason: nothingChangedText() };
    };

    const wasLost = screens.rosters.Home.unsettled.includes(name);
    const outcome = (wasLost && (await findOut())) || (await send());
    if ('result' in outcome) {
      const { result } = outcome;
      setLost(false);
      if (show) setUserRosters(owner, (rosters) => show(rosters, result));
      dispatch(onSuccess(result));
    } else dispatch(onFailure(outcome.reason));
    userItemsChanged();
  };
