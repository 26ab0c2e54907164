import { createValue } from '@/navigation/emitter';

/** What the splash screen makes of its cover. */
export interface SplashState {
  /** The logo stays meanwhile, or comes back. */
  awaitsConnection?: boolean;
  /** Told whether the logo has gone. It stays until somebody wants to know. */
  onLogoGone?: (hasGone: boolean) => void;
}

/**
 * The cover with the logo lies over the app from the first moment on, before there is a store or a navigator, and
 * again after every sign-in. Undefined once the next screen is there.
 */
export const splashCover = createValue<SplashState | undefined>({});
