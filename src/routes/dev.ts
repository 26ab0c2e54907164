/**
 * Declares the props of the development screens; it only adds types and opens nothing.
 */
declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.screens.dev.previewSvgCards': Record<never, never>;
    'nuvra.screens.dev.pictureBook': Record<never, never>;
    'nuvra.screens.dev.cardBacks': Record<never, never>;
    'nuvra.screens.dev.itemStates': Record<never, never>;
    'nuvra.screens.dev.kit': Record<never, never>;
    'nuvra.screens.dev.cardGrid': {
      /** Renders plain boxes instead of cards. */
      hasBoxes: boolean;
    };
  }
}

/**
 * Makes this a module, so that the block above extends the existing types instead of declaring a
 * new module.
 */
export {};
