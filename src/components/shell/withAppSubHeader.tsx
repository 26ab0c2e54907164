import type { ComponentType } from 'react';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { ErrorBoundary } from '@/platform/crashReports';
import { AppSubHeader } from './topBar/AppSubHeader';

/**
 * Adds the app's top bar to the first screen of a tab. If the screen can't be rendered, the bar, the menu and the other
 * tabs still work.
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
