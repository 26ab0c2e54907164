import { CRASH_REPORTS_DSN } from './config';
import { ErrorBoundary as Boundary, type BoundaryProps } from './ErrorBoundary';
import { log, logError } from './log';

type Service = typeof import('@sentry/react-native');

export interface ReportedUser {
  id: string;
  email: string;
  username: string;
}

/** The service's code is loaded only where reports have somewhere to go. */
let service: Promise<Service> | undefined;

const withService = (use: (service: Service) => void) => {
  service?.then(use).catch((error) => logError('Crash reports are off', error));
};

/** Paths that end in a card's code, an email address or a phone's push token. */
const TELLING_PATH = /(\/(?:qr-codes|auth\/check-email|user\/push-token)\/.*?)[^/]+$/;

/** Where a request went, without what it told. */
const placeOf = (url: unknown) =>
  typeof url === 'string' ? url.replace(/\?.*$/s, '').replace(TELLING_PATH, '$1…') : url;

/**
 * For the service's own code on iPhones, which would note each request's whole address and asks nobody first. That is
 * all that this ends: the app's own notes of its requests stay.
 */
const ON_IPHONES = { enableNetworkBreadcrumbs: false };

export const crashReports = {
  /** Called by the entry, before any screen. */
  start(): void {
    if (!CRASH_REPORTS_DSN) return;
    service ??= import('@sentry/react-native');
    withService((sentry) =>
      sentry.init({
        ...ON_IPHONES,
        dsn: CRASH_REPORTS_DSN,
        beforeBreadcrumb: (crumb) =>
          crumb.data?.url ? { ...crumb, data: { ...crumb.data, url: placeOf(crumb.data.url) } } : crumb,
      }),
    );
  },

  /** Whose reports follow; nobody's after sign-out. */
  setUser(user: ReportedUser | null): void {
    withService((sentry) => sentry.setUser(user));
  },

  /** Which screens led to a failure. */
  screenShown(name: string): void {
    withService((sentry) => sentry.addBreadcrumb({ category: 'navigation', message: name }));
  },

  /** A step on the way, told with the next report. */
  leaveBreadcrumb(message: string): void {
    log(message);
    withService((sentry) => sentry.addBreadcrumb({ message }));
  },

  report(error: unknown): void {
    logError(error);
    withService((sentry) => sentry.captureException(error));
  },
};

export function ErrorBoundary(props: BoundaryProps) {
  return <Boundary {...props} onError={crashReports.report} />;
}
