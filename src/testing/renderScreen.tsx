import { QueryClientProvider } from '@tanstack/react-query';
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import type { AppStore } from '@/core/store';
import { queryClient } from '@/data/queryClient';

const INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

/** Draws one screen with what surrounds every screen. */
export const renderScreen = (screen: ReactElement, store: AppStore) =>
  render(
    <SafeAreaInsetsContext value={INSETS}>
      <QueryClientProvider client={queryClient}>
        <Provider store={store}>{screen}</Provider>
      </QueryClientProvider>
    </SafeAreaInsetsContext>,
  );
