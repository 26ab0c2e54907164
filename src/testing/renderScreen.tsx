import { QueryClientProvider } from '@tanstack/react-query';
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import type { AppStore } from '@/core/store';
import { queryClient } from '@/data/queryClient';

export const renderScreen = (screen: ReactElement, store: AppStore) =>
  render(
    <QueryClientProvider client={queryClient}>
      <Provider store={store}>{screen}</Provider>
    </QueryClientProvider>,
  );
