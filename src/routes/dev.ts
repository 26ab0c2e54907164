declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.screens.dev.previewSvgCards': Record<never, never>;
  }
}

export {};
