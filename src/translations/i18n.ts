import { createInstance } from 'i18next';
import HttpBackend, { type HttpBackendOptions } from 'i18next-http-backend';
import { initReactI18next } from 'react-i18next';
import { CDN_URL } from '@/platform/config';
import { fetchWithRepeat } from '@/platform/http';
import { deviceLocale, setPageLanguage } from '@/platform/locale';
import { HOUR, SECOND, withTimeout } from '@/platform/time';
import { standardCode } from './standardCode';

const NAMESPACE = 'mobile';
const FALLBACK_LANGUAGE = 'en-US';
export const RIGHT_TO_LEFT_LANGUAGE = 'sa-AR';

const PRELOADED_LANGUAGES = ['zh-CN', 'de-DE', FALLBACK_LANGUAGE];

/** Returns the preloaded language that is closest to the phone's: "de-DE" for "de-AT", and English if there is none. */
export function startLanguage(locale: string | undefined): string {
  const language = (locale || FALLBACK_LANGUAGE).slice(0, 2);
  return PRELOADED_LANGUAGES.find((code) => code.startsWith(language)) ?? FALLBACK_LANGUAGE;
}

/** The language to use while no user is signed in. */
export const phoneLanguage = () => startLanguage(deviceLocale());

/** Added to the URLs of the translation files, so that no start uses files that were cached over an hour ago. */
const hour = Math.round(Date.now() / HOUR);

const urlOf = (language: string, namespace: string) =>
  `${CDN_URL}/translations/${namespace}/${language}.json?hour=${hour}`;

export const i18n = createInstance();

/** Loads a language's file. If there is none, returns an empty one, so that all texts are in English. */
async function fetchTexts(url: string): Promise<string> {
  const response = await fetchWithRepeat(url);
  if (response.status >= 500) throw new Error(`The texts have not come (${response.status})`);
  return response.ok ? response.text() : '{}';
}

/** Languages whose file couldn't be loaded. Their texts are in English for now. */
const failedLanguages = new Set<string>();
i18n.on('failedLoading', (language: string) => failedLanguages.add(language));

let isChanging = false;
i18n.on('languageChanging', () => {
  isChanging = true;
});
i18n.on('languageChanged', (language: string) => {
  isChanging = false;
  setPageLanguage(standardCode(language));
});

export const isLanguageChanging = () => isChanging;

function addTexts(language: string, file: string): void {
  i18n.addResourceBundle(language, NAMESPACE, JSON.parse(file));
  failedLanguages.delete(language);
}

/** Tries again to load the files that couldn't be loaded. Each `TranslatedText` on screen then updates. */
export async function retryFailedLanguages(): Promise<void> {
  await Promise.allSettled(
    [...failedLanguages].map(async (language) =>
      addTexts(language, await fetchTexts(urlOf(language, NAMESPACE))),
    ),
  );
}

/**
 * How long screens wait for their texts before they are rendered in English. Leaves time for the second request that
 * `fetchWithRepeat` sends if the first one hangs.
 */
const LOADING_TIMEOUT = 10 * SECOND;

/** Loads a language's texts before the app switches to it. Returns false if that failed. */
export async function loadLanguage(language: string): Promise<boolean> {
  await i18n.loadLanguages(language);
  if (failedLanguages.has(language)) await retryFailedLanguages();
  return !failedLanguages.has(language);
}

/**
 * Loads some languages ahead, so that switching to them is fast. Don't call it before the first screen has its texts:
 * on a slow connection, these would take longer.
 */
export const preloadLanguages = () => void i18n.loadLanguages(PRELOADED_LANGUAGES);

i18n
  .use(HttpBackend)
  .use(initReactI18next)
  .init<HttpBackendOptions>({
    lng: phoneLanguage(),
    // Start loading right away instead of after a timeout.
    initAsync: false,
    // Screens wait until loading has ended, and retries would take at least another ten seconds.
    maxRetries: 0,
    fallbackLng: FALLBACK_LANGUAGE,
    load: 'currentOnly',
    ns: [NAMESPACE],
    defaultNS: NAMESPACE,
    fallbackNS: NAMESPACE,
    // Don't split keys at "." and ":". Some contain a ":".
    keySeparator: false,
    nsSeparator: false,
    interpolation: { escapeValue: false },
    showSupportNotice: false,
    react: { useSuspense: true, bindI18nStore: 'added' },
    backend: {
      loadPath: urlOf('{{lng}}', '{{ns}}'),
      parseLoadPayload: ([language]) => ({ language }),
      request: (_options, url, payload, callback) => {
        const { language } = payload as { language: string };
        const file = fetchTexts(url);
        withTimeout(file, LOADING_TIMEOUT)
          .then((data) => callback(null, { status: 200, data }))
          .catch((error) => {
            callback(error, { status: 0, data: '' });
            // If the texts arrive after the timeout, show them then.
            file.then((data) => addTexts(language, data)).catch(() => undefined);
          });
      },
    },
  });

// The service uses "in-HI" for Hindi and "bh-ID" for Indonesian. Don't let i18next correct them: there are no files
// with the correct names.
i18n.services.languageUtils.formatLanguageCode = (code: string) => code;
