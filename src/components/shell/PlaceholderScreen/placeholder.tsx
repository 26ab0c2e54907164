import type { RegisteredScreen } from '@/navigation/navigator';

/** Loads the placeholder in the name of a screen. `isRoot`: it is a tab's first, with nowhere to go back to. */
export const placeholder =
  (title: string, { isRoot = false } = {}): RegisteredScreen['load'] =>
  async () => {
    const { PlaceholderScreen } = await import('./index');
    return {
      default: ({ componentId }: { componentId: string }) => (
        <PlaceholderScreen componentId={componentId} title={title} isRoot={isRoot} />
      ),
    };
  };
