import { createInstance } from 'i18next';
import HttpBackend, { type HttpBackendOptions } from 'i18next-http-backend';
import { initReactI18next } from 'react-i18next';
import { CDN_URL } from '@/platform/config';
import { transport } from '@/platform/http';
import { deviceLocale, setPageLanguage } from '@/platform/locale';
import { HOUR, SECOND, withTimeout } from '@/platform/time';
import { standardName } from './standardName';

const NAMESPACE = 'mobile';
const FALLBACK_LANGUAGE = 'en-US';
export const RIGHT_TO_LEFT_LANGUAGE = 'sa-AR';

const PRELOADED_LANGUAGES = ['zh-CN', 'de-DE', FALLBACK_LANGUAGE];

/** The first preloaded language that shares the device's language, whatever its region. */
export function startLanguage(locale: string | undefined): string {
  const language = (locale || FALLBACK_LANGUAGE).slice(0, 2);
  return PRELOADED_LANGUAGES.find((code) => code.startsWith(language)) ?? FALLBACK_LANGUAGE;
}

/** Speaks for somebody whose choice isn't known: before the first sign-in, and after a sign-out. */
export const phoneLanguage = () => startLanguage(deviceLocale());

/** A new number every hour leads past any cache to fresh files, from the next start on. */
const hour = Math.round(Date.now() / HOUR);

const addressOf = (language: string, namespace: string) =>
  `${CDN_URL}/translations/${namespace}/${language}.json?hour=${hour}`;

export const i18n = createInstance();

/** The text of a language's file. A language without one shows in English. */
async function fetchTexts(address: string): Promise<string> {
  const response = await transport.fetch(address);
  if (response.status >= 500) throw new Error(`The texts have not come (${response.status})`);
  return response.ok ? response.text() : '{}';
}

/** Languages whose file has not come: the app goes on in English. */
const missed = new Set<string>();
i18n.on('failedLoading', (language: string) => missed.add(language));

let isChanging = false;
i18n.on('languageChanging', () => {
  isChanging = true;
});
i18n.on('languageChanged', (language: string) => {
  isChanging = false;
  setPageLanguage(standardName(language));
});

/** Whether the app waits for a language's texts before it shows them. */
export const isLanguageChanging = () => isChanging;

function addTexts(language: string, file: string): void {
  i18n.addResourceBundle(language, NAMESPACE, JSON.parse(file));
  missed.delete(language);
}

/** Asks again for the files that have not come. Their texts appear on the screens that are shown. */
export async function loadMissedLanguages(): Promise<void> {
  await Promise.allSettled(
    [...missed].map(async (language) => addTexts(language, await fetchTexts(addressOf(language, NAMESPACE)))),
  );
}

/** No screen is drawn before its texts are there: a connection that says nothing holds it up no longer than this. */
const PATIENCE = 8 * SECOND;

/** Has a language's texts at hand before the switch to it. False when there was no answer. */
export async function loadLanguage(language: string): Promise<boolean> {
  await i18n.loadLanguages(language);
  if (missed.has(language)) await loadMissedLanguages();
  return !missed.has(language);
}

/** For a quick choice. Not before the first screen, which on a slow line would wait for all of them. */
export const preloadLanguages = () => void i18n.loadLanguages(PRELOADED_LANGUAGES);

i18n
  .use(HttpBackend)
  .use(initReactI18next)
  .init<HttpBackendOptions>({
    lng: phoneLanguage(),
    // Begins to load at once, not a moment later.
    initAsync: false,
    // Screens wait for the first answer; further tries would hold them up for ten seconds.
    maxRetries: 0,
    fallbackLng: FALLBACK_LANGUAGE,
    load: 'currentOnly',
    ns: [NAMESPACE],
    defaultNS: NAMESPACE,
    fallbackNS: NAMESPACE,
    // Keys hold ":" and "." as plain characters.
    keySeparator: false,
    nsSeparator: false,
    interpolation: { escapeValue: false },
    showSupportNotice: false,
    react: { useSuspense: true, bindI18nStore: 'added' },
    backend: {
      loadPath: addressOf('{{lng}}', '{{ns}}'),
      parseLoadPayload: ([language]) => ({ language }),
      request: (_options, url, payload, callback) => {
        const { language } = payload as { language: string };
        const file = fetchTexts(url);
        withTimeout(file, PATIENCE)
          .then((data) => callback(null, { status: 200, data }))
          .catch((error) => {
            callback(error, { status: 0, data: '' });
            // Late texts appear when they come.
            file.then((data) => addTexts(language, data)).catch(() => undefined);
          });
      },
    },
  });

// The service's names for Hindi and Indonesian, in-HI and bh-ID, would be corrected to ones that have no file.
i18n.services.languageUtils.formatLanguageCode = (code: string) => code;
