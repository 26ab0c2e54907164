import { i18n } from './i18n';
import { recordMissing } from './missing';

/** Returns the text in the current language. If it is missing, returns the English fallback or the key. */
export function t(key: string, fallback?: string): string {
  const text = i18n.t(key);
  if (text !== key) return text;
  const shown = fallback === undefined ? key : String(fallback);
  recordMissing(key, shown);
  return shown;
}
