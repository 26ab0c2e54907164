import { createInstance } from 'i18next';
import HttpBackend, { type HttpBackendOptions } from 'i18next-http-backend';
import { initReactI18next } from 'react-i18next';
import { CDN_URL } from '@/platform/config';
import { transport } from '@/platform/http';
import { deviceLocale } from '@/platform/locale';

const NAMESPACE = 'mobile';
const FALLBACK_LANGUAGE = 'en-US';
export const RIGHT_TO_LEFT_LANGUAGE = 'sa-AR';

const PRELOADED_LANGUAGES = ['zh-CN', 'de-DE', FALLBACK_LANGUAGE];

/** The first preloaded language that shares the device's language, whatever its region. */
export function startLanguage(locale: string | undefined): string {
  const language = (locale || FALLBACK_LANGUAGE).slice(0, 2);
  return PRELOADED_LANGUAGES.find((code) => code.startsWith(language)) ?? FALLBACK_LANGUAGE;
}

/** A new number every hour leads past any cache to fresh files, from the next start on. */
const hour = Math.round(Date.now() / 3_600_000);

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
i18n.on('languageChanged', () => {
  isChanging = false;
});

/** Whether the app waits for a language's texts before it shows them. */
export const isLanguageChanging = () => isChanging;

/** Asks again for the files that have not come. Their texts appear on the screens that are shown. */
export async function loadMissedLanguages(): Promise<void> {
  const languages = [...missed];
  missed.clear();
  for (const language of languages) {
    try {
      const texts = await fetchTexts(addressOf(language, NAMESPACE));
      i18n.addResourceBundle(language, NAMESPACE, JSON.parse(texts));
    } catch {
      missed.add(language);
    }
  }
}

/** Has a language's texts at hand before the switch to it. False when there was no answer. */
export async function loadLanguage(language: string): Promise<boolean> {
  await (missed.has(language) ? loadMissedLanguages() : i18n.loadLanguages(language));
  return !missed.has(language);
}

i18n
  .use(HttpBackend)
  .use(initReactI18next)
  .init<HttpBackendOptions>({
    lng: startLanguage(deviceLocale()),
    // Begins to load at once, not a moment later.
    initAsync: false,
    // Screens wait for the first answer; further tries would hold them up for ten seconds.
    maxRetries: 0,
    fallbackLng: FALLBACK_LANGUAGE,
    preload: PRELOADED_LANGUAGES,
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
      request: (_options, url, _payload, callback) => {
        fetchTexts(url)
          .then((data) => callback(null, { status: 200, data }))
          .catch((error) => callback(error, { status: 0, data: '' }));
      },
    },
  });

// The service's names for Hindi and Indonesian, in-HI and bh-ID, would be corrected to ones that have no file.
i18n.services.languageUtils.formatLanguageCode = (code: string) => code;
