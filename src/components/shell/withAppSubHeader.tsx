import type { ComponentType } from 'react';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { ErrorBoundary } from '@/platform/crashReports';
import { AppSubHeader } from './topBar/AppSubHeader';

/**
 * Puts the app's top bar above the first screen of a tab, which gets its properties as they are. The bar, the menu
 * and the other tabs stay when that screen cannot be drawn.
 */
export function withAppSubHeader<Props extends object>(Root: ComponentType<Props>) {
  return function TabRoot(props: Props) {
    return (
      <AppSubHeader>
        <ErrorBoundary fallback={(retry) => <LoadFailure onRetry={retry} />}>
          <Root {...props} />
        </ErrorBoundary>
      </AppSubHeader>
    );
  };
}
