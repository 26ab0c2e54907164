/*
 * Loads the categories for the onboarding category screen and keeps them in the store. A non-empty
 * response goes through setCategories, which sorts it before the reducer stores it, while an empty
 * one ends up in validationMessage.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { Category } from '@/data/records';
import type { AppAction } from '@/network/types';

export interface CategoryState extends ScreenSlice {
  validationMessage: string | null;
  /** Sorted by id. */
  categories: Category[];
}

declare module '@/core/state' {
  interface ScreenStates {
    'auth/OnboardingCategory': CategoryState;
  }
}

const start: CategoryState = { ...initialState, validationMessage: null, categories: [] };

export const categorySlice = createScreenSlice({
  name: 'nuvramobile/screens/auth/onboarding/category',
  initialState: start,
  errorField: 'validationMessage',
  showsError: true,
  reducers: {
    SET_CATEGORIES: (state, { payload }: PayloadAction<Category[]>) => ({ ...state, categories: payload }),
  },
});

/**
 * Sorts a copy, because sort works in place and would otherwise reorder the caller's array. Ids 3,
 * 1, 2 are stored as 1, 2, 3. The reducer itself doesn't sort, so the order in the state depends
 * on going through here.
 */
export const setCategories = (categories: Category[]) =>
  categorySlice.actions.SET_CATEGORIES([...categories].sort((one, other) => one.id - other.id));

export const fetchCategories = (): AppAction =>
  categorySlice.request<Category[]>({
    url: 'categories',
    // Treat an empty list as an error, so that the user can try again: no one can continue without a category.
    onSuccess: (categories) =>
      categories.length > 0 ? setCategories(categories) : categorySlice.setError('No categories'),
  });
