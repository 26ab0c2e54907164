import {
  type CaseReducer,
  createSlice,
  type PayloadAction,
  type SliceCaseReducers,
  type ValidateSliceCaseReducers,
} from '@reduxjs/toolkit';
import { apiRequest } from '@/network/apiRequest';
import type { ApiRequestPayload, AppAction } from '@/network/types';
import { type ScreenSlice, updateLoading } from './helpers';

interface Options<State extends ScreenSlice, Reducers extends SliceCaseReducers<State>> {
  /** The prefix of the slice's action types, such as "nuvramobile/screens/packs/ViewPack". */
  name: string;
  /** Begins with the shared fields: `{ ...initialState, amount: 1 }`. */
  initialState: State;
  /** Named in capitals, because the name is the rest of the action's type. */
  reducers: ValidateSliceCaseReducers<State, Reducers>;
  /** The field that keeps the last error; a few screens name it otherwise. */
  errorField?: 'error' | 'validationMessage' | 'errorMessage';
  /** Most screens lower their counter one tick after the answer, so that loader and content swap at once. */
  loadingFalls?: 'atOnce' | 'oneTickLater';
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
  errorField = 'error',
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

  return Object.assign(slice, {
    setError,
    clearError: () => setError(undefined),
    incrementLoading: () => changeLoading(1),
    decrementLoading: loadEnd,
    /** A request that counts in `loading`; a refusal becomes the slice's error unless the caller takes it. */
    request: <Data>(payload: ApiRequestPayload<Data>) =>
      apiRequest<Data>({
        onLoadStart: () => changeLoading(1),
        onLoadEnd: loadEnd,
        onError: (error) => setError(error.response),
        ...payload,
      }),
  });
}
