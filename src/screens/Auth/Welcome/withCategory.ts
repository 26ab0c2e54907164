import type { Thunk } from '@/network/types';
import { openOnboardingCategory } from '@/routes/auth';

/**
 * Lets the user choose a category first, if the settings allow it. `next` gets the component id of the screen to
 * continue from.
 */
export const withCategory =
  (componentId: string, next: (componentId: string) => void): Thunk =>
  (_, getState) => {
    if (getState().app.settings.switchStreamerCategory === true) openOnboardingCategory(componentId, next);
    else next(componentId);
  };
