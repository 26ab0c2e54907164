import { act, waitFor } from '@testing-library/react-native';
import { jwtQuery } from '@/data/jwt';
import { queryClient } from '@/data/queryClient';
import type { WebPageProps } from '@/platform/WebPage';
import { openSupport } from '@/routes/nav';
import { openApp } from '@/testing/openApp';

const mockPages: WebPageProps[] = [];

jest.mock('@/platform/WebPage', () => ({
  WebPage: (page: WebPageProps) => {
    mockPages.push(page);
    return null;
  },
}));

test('the page gets a token that is still good, and never loads anew', async () => {
  const { connection } = await openApp(() => undefined);
  const old = await queryClient.fetchQuery(jwtQuery);
  // The app has slept for more than an hour.
  await act(() => queryClient.invalidateQueries({ queryKey: jwtQuery.queryKey, refetchType: 'none' }));
  await connection.dev('expire-sessions', { user: 'collector' });
  await act(async () => openSupport());
  await waitFor(() => expect(mockPages).not.toHaveLength(0));

  const page: { jwt?: string } = {};
  new Function('window', mockPages[0]?.scriptBeforeLoad ?? '')(page);
  expect(page.jwt).toBe(queryClient.getQueryData(jwtQuery.queryKey));
  expect(page.jwt).not.toBe(old);

  await act(async () => void queryClient.setQueryData(jwtQuery.queryKey, 'another one'));
  expect(new Set(mockPages.map(({ url }) => url)).size).toBe(1);
});
