import {
  type CaseReducer,
  createSlice,
  type PayloadAction,
  type SliceCaseReducers,
  type ValidateSliceCaseReducers,
} from '@reduxjs/toolkit';
import { SET_CATEGORY } from '@/core/app/slice';
import { noResponseText, notifyNoConnection } from '@/core/toasts/noConnection';
import type { ApiError } from '@/network/ApiError';
import { apiRequest } from '@/network/apiRequest';
import { recordServerChange } from '@/network/serverChanges';
import type { ApiRequestPayload, AppAction, Thunk } from '@/network/types';
import { type ScreenSlice, updateLoading } from './helpers';

interface Options<State extends ScreenSlice, Reducers extends SliceCaseReducers<State>> {
  /** The prefix of the slice's action types, such as "nuvramobile/screens/packs/ViewPack". */
  name: string;
  /** Begins with the shared fields: `{ ...initialState, amount: 1 }`. */
  initialState: State;
  /** Named in capitals, because the name is the rest of the action's type. */
  reducers: ValidateSliceCaseReducers<State, Reducers>;
  /** The fields that hold data of the current category: they begin anew with every category switch. */
  ofCategory?: (keyof State)[];
  /** The field that keeps the last error; a few screens name it otherwise. */
  errorField?: 'error' | 'validationMessage' | 'errorMessage';
  /** The screen shows that error. Where it doesn't, a notice tells of a request without an answer. */
  showsError?: boolean;
  /** Most screens lower their counter one tick after the answer, so that loader and content swap at once. */
  loadingFalls?: 'atOnce' | 'oneTickLater';
}

interface ScreenRequest<Data> extends ApiRequestPayload<Data> {
  /**
   * Reads again what the request may have changed: after a success, after a refusal, which often means that
   * it had changed before, and when the answer was lost.
   */
  refresh?: () => AppAction;
}

type SharedReducers<State> = {
  CHANGE_LOADING: CaseReducer<State, PayloadAction<number>>;
  SET_ERROR: CaseReducer<State, PayloadAction<unknown>>;
  CLEAR_ERROR: CaseReducer<State, PayloadAction<undefined>>;
};

/**
 * The slice of one screen: its loading counter, its error, its own reducers, and `request`, which asks the
 * service for something and keeps the counter.
 */
export function createScreenSlice<State extends ScreenSlice, Reducers extends SliceCaseReducers<State>>({
  name,
  initialState,
  reducers,
  ofCategory,
  errorField = 'error',
  showsError = false,
  loadingFalls = 'oneTickLater',
}: Options<State, Reducers>) {
  const shared: SharedReducers<State> = {
    CHANGE_LOADING: (state, action) => updateLoading(state as State, action),
    SET_ERROR: (state, action) => ({ ...(state as State), [errorField]: action.payload }),
    CLEAR_ERROR: (state) => ({ ...(state as State), [errorField]: undefined }),
  };
  const slice = createSlice({
    name,
    initialState,
    extraReducers: (builder) => {
      if (!ofCategory) return;
      const anew = Object.fromEntries(ofCategory.map((field) => [field, initialState[field]]));
      builder.addCase(SET_CATEGORY, (state) => ({ ...state, ...anew }));
    },
    reducers: { ...shared, ...reducers } as unknown as ValidateSliceCaseReducers<
      State,
      Reducers & SharedReducers<State>
    >,
  });

  const changeLoading = (payload: 1 | -1) => ({ type: `${name}/CHANGE_LOADING`, payload });
  const setError = (payload?: unknown) => ({ type: `${name}/SET_ERROR`, payload });
  const loadEnd = (): AppAction =>
    loadingFalls === 'atOnce'
      ? changeLoading(-1)
      : (dispatch) => {
          setTimeout(() => dispatch(changeLoading(-1)), 0);
        };

  const noAnswer = (): Thunk => (dispatch) => {
    dispatch(setError(noResponseText()));
    if (!showsError) dispatch(notifyNoConnection());
  };

  return Object.assign(slice, {
    setError,
    clearError: () => setError(undefined),
    incrementLoading: () => changeLoading(1),
    decrementLoading: loadEnd,
    /**
     * A request that counts in `loading`. A refusal or a missing answer becomes the slice's error, unless the
     * caller takes it.
     */
    request: <Data>({ refresh, ...payload }: ScreenRequest<Data>) => {
      const callbacks = {
        onError: (error: ApiError) => setError(error.response || error.message),
        onNoResponse: noAnswer,
        ...payload,
      };
      const thenRefresh =
        <Value>(callback: ((value: Value) => AppAction | undefined) | undefined) =>
        (value: Value): Thunk =>
        (dispatch) => {
          if (refresh) recordServerChange();
          for (const action of [callback?.(value), refresh?.()]) if (action) dispatch(action);
        };
      return apiRequest<Data>({
        onLoadStart: () => changeLoading(1),
        onLoadEnd: loadEnd,
        ...callbacks,
        onSuccess: thenRefresh(callbacks.onSuccess),
        onError: thenRefresh(callbacks.onError),
        onNoResponse: thenRefresh(callbacks.onNoResponse),
      });
    },
  });
}
