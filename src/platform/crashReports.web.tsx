import type { ReportedUser } from './crashReports';
import { ErrorBoundary as Boundary, type BoundaryProps } from './ErrorBoundary';
import { log, logError } from './log';

/** The web build is for development, so errors only go to the console. */
export const crashReports = {
  start(): void {},
  setUser(_: ReportedUser | null): void {},
  screenShown(_: string): void {},
  leaveBreadcrumb(message: string): void {
    log(message);
  },
  report(error: unknown): void {
    logError(error);
  },
};

export function ErrorBoundary(props: BoundaryProps) {
  return <Boundary {...props} onError={crashReports.report} />;
}
