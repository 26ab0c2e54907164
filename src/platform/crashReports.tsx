import { CRASH_REPORTS_DSN } from './config';
import { ErrorBoundary as Boundary, type BoundaryProps } from './ErrorBoundary';
import { log, logError } from './log';

type Sentry = typeof import('@sentry/react-native');

export interface ReportedUser {
  id: string;
  email: string;
  username: string;
}

/** Loaded only if `CRASH_REPORTS_DSN` is set. */
let loadedSentry: Promise<Sentry> | undefined;

const withSentry = (use: (sentry: Sentry) => void) => {
  loadedSentry?.then(use).catch((error) => logError('Crash reports are off', error));
};

/** Matches paths that end with the code of a card, an email address or a phone's push token. */
const PRIVATE_PATH = /(\/(?:qr-codes|auth\/check-email|user\/push-token)\/.*?)[^/]+$/;

const withoutPrivateParts = (url: unknown) =>
  typeof url === 'string' ? url.replace(/\?.*$/s, '').replace(PRIVATE_PATH, '$1…') : url;

/** Sentry's native code on iPhones would record the full URL of each request, without calling `beforeBreadcrumb`. */
const ON_IPHONES = { enableNetworkBreadcrumbs: false };

export const crashReports = {
  /** Call when the app starts, before any screen is shown. */
  start(): void {
    if (!CRASH_REPORTS_DSN) return;
    loadedSentry ??= import('@sentry/react-native');
    withSentry((sentry) =>
      sentry.init({
        ...ON_IPHONES,
        dsn: CRASH_REPORTS_DSN,
        beforeBreadcrumb: (crumb) =>
          crumb.data?.url
            ? { ...crumb, data: { ...crumb.data, url: withoutPrivateParts(crumb.data.url) } }
            : crumb,
      }),
    );
  },

  setUser(user: ReportedUser | null): void {
    withSentry((sentry) => sentry.setUser(user));
  },

  screenShown(name: string): void {
    withSentry((sentry) => sentry.addBreadcrumb({ category: 'navigation', message: name }));
  },

  leaveBreadcrumb(message: string): void {
    log(message);
    withSentry((sentry) => sentry.addBreadcrumb({ message }));
  },

  report(error: unknown): void {
    logError(error);
    withSentry((sentry) => sentry.captureException(error));
  },
};

export function ErrorBoundary(props: BoundaryProps) {
  return <Boundary {...props} onError={crashReports.report} />;
}
