import { act, render, renderHook, screen } from '@testing-library/react-native';
import { Suspense } from 'react';
import { StyleSheet } from 'react-native';
import { setTransport } from '@/platform/http';
import { logInfo } from '@/platform/log';

jest.unmock('i18next-http-backend');
jest.unmock('./missing');
jest.mock('@/platform/log', () => ({ logInfo: jest.fn(), logError: jest.fn() }));

const FILES: Record<string, object> = {
  'en-US': { button_buy: 'BUY NOW' },
  'de-DE': { button_buy: 'KAUFEN' },
  'sa-AR': { button_buy: 'اشتر' },
};

let isOnline = true;
let isDown = false;
/** Delays the Spanish texts until this promise resolves. */
let lateTexts: Promise<unknown> | undefined;
setTransport(async (input) => {
  if (!isOnline) throw new TypeError('Network request failed');
  const [, language = ''] = /mobile\/(.+)\.json\?hour=\d+$/.exec(String(input)) ?? [];
  if (isDown) return new Response('<html>', { status: 502 });
  if (language.startsWith('es-')) await lateTexts;
  const file = FILES[language];
  return new Response(JSON.stringify(file), { status: file ? 200 : 404 });
});

/** Imports the modules only after `setTransport`, because they start loading texts right away. */
const load = () => ({
  ...(require('./i18n') as typeof import('./i18n')),
  ...(require('./t') as typeof import('./t')),
  ...(require('./missing') as typeof import('./missing')),
  ...(require('./TranslatedText') as typeof import('./TranslatedText')),
  ...(require('./useHasTexts') as typeof import('./useHasTexts')),
});

test('the list of missing texts is logged at most once per second', () => {
  jest.useFakeTimers();
  const { t } = load();
  jest.advanceTimersByTime(5000);
  jest.mocked(logInfo).mockClear();
  for (let i = 0; i < 10; i++) t(`label_${i}`, 'Text');
  jest.advanceTimersByTime(5000);
  const lines = jest.mocked(logInfo).mock.calls.map(([line]) => String(line));
  expect(lines.filter((line) => line.startsWith('{'))).toHaveLength(2);
  expect(lines).toContain('String Missing for key:label_9');
  jest.useRealTimers();
});

test('the app starts in the phone’s language, ignoring its region', () => {
  const { startLanguage } = load();
  expect(['de-AT', 'zh-Hant-TW', 'fr-FR', 'en-GB', '', undefined].map(startLanguage)).toEqual([
    'de-DE',
    'zh-CN',
    'en-US',
    'en-US',
    'en-US',
    'en-US',
  ]);
});

test('texts change with the language, and missing ones are in English', async () => {
  const { i18n, t, TranslatedText, translationState } = load();
  render(
    <Suspense fallback={null}>
      <TranslatedText translationKey="button_buy">BUY</TranslatedText>
      <TranslatedText translationKey="button_a.b:c" multiline>
        Only {2} left
      </TranslatedText>
      <TranslatedText numberOfLines={1}>button_buy</TranslatedText>
    </Suspense>,
  );
  const text = await screen.findByText('BUY NOW');
  expect(text.props.numberOfLines).toBe(1);
  expect(screen.getByText('Only 2 left').props.numberOfLines).toBeUndefined();
  expect(screen.getByText('button_buy')).toBeTruthy();

  await act(() => i18n.changeLanguage('sa-AR'));
  const arabic = screen.getByText('اشتر');
  expect(StyleSheet.flatten(arabic.props.style).writingDirection).toBe('rtl');
  await act(() => i18n.changeLanguage('de-DE'));
  expect(t('button_buy', 'BUY')).toBe('KAUFEN');
  expect([t('button_sell', 'SELL'), t('button_sell')]).toEqual(['SELL', 'button_sell']);
  expect(translationState).toMatchObject({ 'button_a.b:c': 'Only 2 left', button_sell: 'button_sell' });
});

test('Hindi and Indonesian load by the service’s non-standard codes', async () => {
  const { i18n, t } = load();
  FILES['in-HI'] = { button_buy: 'खरीदें' };
  FILES['bh-ID'] = { button_buy: 'BELI' };
  for (const [language, text] of [
    ['in-HI', 'खरीदें'],
    ['bh-ID', 'BELI'],
  ]) {
    await i18n.changeLanguage(language);
    expect([i18n.language, t('button_buy', 'BUY')]).toEqual([language, text]);
  }
});

test('without a connection, texts are in English until their language can be loaded', async () => {
  const { i18n, retryFailedLanguages, TranslatedText } = load();
  isOnline = false;
  FILES['pt-BR'] = { button_buy: 'COMPRAR' };
  render(
    <Suspense fallback={null}>
      <TranslatedText translationKey="button_buy">BUY</TranslatedText>
    </Suspense>,
  );
  await act(() => i18n.changeLanguage('pt-BR'));
  expect(screen.getByText('BUY NOW')).toBeTruthy();

  await act(retryFailedLanguages);
  isOnline = true;
  await act(retryFailedLanguages);
  expect(screen.getByText('COMPRAR')).toBeTruthy();
});

test('if texts take too long to load, they are in English until they arrive', async () => {
  const { i18n, TranslatedText } = load();
  let deliver = (_: unknown) => {};
  lateTexts = new Promise((resolve) => {
    deliver = resolve;
  });
  FILES['es-MX'] = { button_buy: 'COMPRAR YA' };
  await act(() => i18n.loadLanguages('en-US'));
  jest.useFakeTimers();
  render(
    <Suspense fallback={null}>
      <TranslatedText translationKey="button_buy">BUY</TranslatedText>
    </Suspense>,
  );
  const change = i18n.changeLanguage('es-MX');
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  await act(() => change);
  expect(screen.getByText('BUY NOW')).toBeTruthy();
  await act(async () => deliver(undefined));
  expect(screen.getByText('COMPRAR YA')).toBeTruthy();
  jest.useRealTimers();
});

test('texts that failed to load are retried, and a language without any is in English', async () => {
  const { loadLanguage } = load();
  isOnline = true;
  isDown = true;
  expect([await loadLanguage('ru-RU'), await loadLanguage('ru-RU')]).toEqual([false, false]);
  isDown = false;
  expect([await loadLanguage('ru-RU'), await loadLanguage('th-TH')]).toEqual([true, true]);
});

test('`useHasTexts` renders once when texts start to load, and once when they have loaded', async () => {
  const { i18n, useHasTexts } = load();
  isOnline = true;
  let deliver = (_: unknown) => {};
  lateTexts = new Promise((resolve) => {
    deliver = resolve;
  });
  await act(() => i18n.loadLanguages('en-US'));
  const rendered: boolean[] = [];
  renderHook(() => rendered.push(useHasTexts()));
  let change: Promise<unknown> | undefined;
  await act(async () => {
    change = i18n.changeLanguage('es-ES');
    await new Promise((resolve) => setTimeout(resolve, 50));
  });
  expect(rendered).toEqual([true, false]);
  deliver(undefined);
  await act(() => change);
  expect(rendered).toEqual([true, false, true]);
});
