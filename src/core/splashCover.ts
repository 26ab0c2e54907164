import { createValue } from '@/navigation/emitter';

/** How the splash screen controls the logo that covers it. */
export interface SplashState {
  /** Keeps the logo, or brings it back, until there is a connection. */
  awaitsConnection?: boolean;
  /** Called with true once the logo is gone, otherwise with false. Without this callback, the logo stays. */
  onLogoGone?: (hasGone: boolean) => void;
}

/**
 * State of the logo that covers the app while it starts or restarts. Undefined once the next screen is shown. Lives
 * outside the store, because the logo shows before the store exists.
 */
export const splashCover = createValue<SplashState | undefined>({});
