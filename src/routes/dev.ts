declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.screens.dev.previewSvgCards': Record<never, never>;
    'nuvra.screens.dev.pictureBook': Record<never, never>;
    'nuvra.screens.dev.cardBacks': Record<never, never>;
    'nuvra.screens.dev.itemStates': Record<never, never>;
    'nuvra.screens.dev.kit': Record<never, never>;
    'nuvra.screens.dev.cardGrid': {
      /** Plain boxes in place of the cards. */
      hasBoxes: boolean;
    };
  }
}

export {};
