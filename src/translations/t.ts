import { i18n } from './i18n';
import { recordMissing } from './missing';

/** The key's text in the current language; the English fallback, or the key itself, when it is missing. */
export function t(key: string, fallback?: string): string {
  const text = i18n.t(key);
  if (text !== key) return text;
  const shown = fallback === undefined ? key : String(fallback);
  recordMissing(key, shown);
  return shown;
}
