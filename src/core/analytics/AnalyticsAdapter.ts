import { sendEvent } from './sendEvent';

/** The app only sends events, so all other methods are empty. */
export class AnalyticsAdapter {
  logAlertEvent(name: string, params: Record<string, unknown>): void {
    sendEvent(name, params);
  }
  logRevenue(_revenue: { cost: number; coins: number; identifier: string; receipt: string }): void {}
  logTrackEvent(name: string, params: Record<string, unknown>): void {
    sendEvent(name, params);
  }
  setUser(_user: { email?: string; username?: string }): void {}
  setActiveCategory(_category: string): void {}
  unsetUser(): void {}
}
