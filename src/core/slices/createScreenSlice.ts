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
  initialState: State;
  /** Use capitals for the names, because they become part of the action types. */
  reducers: ValidateSliceCaseReducers<State, Reducers>;
  /** Fields with data of the current category. They are reset when the category changes. */
  ofCategory?: (keyof State)[];
  errorField?: 'error' | 'validationMessage' | 'errorMessage';
  /** Whether the screen shows the slice's error. If not, lost responses are reported in a toast. */
  showsError?: boolean;
  /**
   * When `loading` goes down after a response. By default one tick later, when the reducers have stored the data:
   * otherwise the screen would briefly be empty between its loader and its content.
   */
  loadingEnds?: 'atOnce' | 'oneTickLater';
}

interface ScreenRequest<Data> extends ApiRequestPayload<Data> {
  /**
   * Refetches what the request may have changed. Also called after a lost response, and after a refusal, which may mean
   * that the data on the screen is outdated.
   */
  refresh?: () => AppAction;
}

type SharedReducers<State> = {
  CHANGE_LOADING: CaseReducer<State, PayloadAction<number>>;
  SET_ERROR: CaseReducer<State, PayloadAction<unknown>>;
  CLEAR_ERROR: CaseReducer<State, PayloadAction<undefined>>;
};

/**
 * Creates a screen's slice. Besides the screen's own reducers, it has a loading counter, the last error, and `request`,
 * which sends requests and updates both.
 */
export function createScreenSlice<State extends ScreenSlice, Reducers extends SliceCaseReducers<State>>({
  name,
  initialState,
  reducers,
  ofCategory,
  errorField = 'error',
  showsError = false,
  loadingEnds = 'oneTickLater',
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
      const initialFields = Object.fromEntries(ofCategory.map((field) => [field, initialState[field]]));
      builder.addCase(SET_CATEGORY, (state) => ({ ...state, ...initialFields }));
    },
    reducers: { ...shared, ...reducers } as unknown as ValidateSliceCaseReducers<
      State,
      Reducers & SharedReducers<State>
    >,
  });

  const changeLoading = (payload: 1 | -1) => ({ type: `${name}/CHANGE_LOADING`, payload });
  const setError = (payload?: unknown) => ({ type: `${name}/SET_ERROR`, payload });
  const endLoading = (): AppAction =>
    loadingEnds === 'atOnce'
      ? changeLoading(-1)
      : (dispatch) => {
          setTimeout(() => dispatch(changeLoading(-1)), 0);
        };

  const handleNoResponse = (): Thunk => (dispatch) => {
    dispatch(setError(noResponseText()));
    if (!showsError) dispatch(notifyNoConnection());
  };

  return Object.assign(slice, {
    setError,
    clearError: () => setError(undefined),
    incrementLoading: () => changeLoading(1),
    decrementLoading: endLoading,
    /**
     * Sends a request and counts it in `loading`. A refusal or a lost response sets the slice's error, unless the
     * caller passes its own `onError` or `onNoResponse`.
     */
    request: <Data>({ refresh, ...payload }: ScreenRequest<Data>) => {
      const callbacks = {
        onError: (error: ApiError) => setError(error.response || error.message),
        onNoResponse: handleNoResponse,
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
        onLoadEnd: endLoading,
        ...callbacks,
        onSuccess: thenRefresh(callbacks.onSuccess),
        onError: thenRefresh(callbacks.onError),
        onNoResponse: thenRefresh(callbacks.onNoResponse),
      });
    },
  });
}
