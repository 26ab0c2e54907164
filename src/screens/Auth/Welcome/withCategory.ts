import type { Thunk } from '@/network/types';
import { openOnboardingCategory } from '@/routes/auth';

/**
 * Where the settings let new users choose a category, that comes first. `next` gets the screen whose stack
 * goes on.
 */
export const withCategory =
  (componentId: string, next: (componentId: string) => void): Thunk =>
  (_, getState) => {
    if (getState().app.settings.switchStreamerCategory === true) openOnboardingCategory(componentId, next);
    else next(componentId);
  };
