import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import type { BrowserContext, CDPSession, FrameLocator, Locator, Page } from 'playwright-core';
import type { OpenScreen } from '@/screens/Dev/openScreen';
import { PHONE } from '../../scripts/chrome.mjs';
import type { Account, LocalService } from './LocalService';
import { readPixels } from './readPixels';

/** Covered screens and the closed drawer stay in the page, hidden from screen readers. */
const NOT_HIDDEN = 'xpath=self::*[not(ancestor-or-self::*[@aria-hidden="true" or @inert])]';

const TAPPABLE = ['button', 'link', 'tab', 'switch', 'checkbox'] as const;

interface Options {
  site: string;
  service: LocalService;
  screenshotFolder?: string;
}

type Name = string | RegExp;
type Point = [x: number, y: number];

const SWIPE_STEPS = 12;
/** How long to wait until a list has stopped sliding after a swipe, in milliseconds. */
const SLIDE = 700;

/** How long to wait before tapping the same spot again, in milliseconds: a bit longer than the app's cooldown. */
const REPEATED_TAP_TIME = 1300;
/** If a tap is closer than this to a recent one, the test waits first, because the app might ignore it. In points. */
const REPEATED_TAP_DISTANCE = 40;
/** How long to wait after a sheet has opened, in milliseconds. Before that, the app may ignore a tap. */
const SHEET_COOLDOWN = 650;
/** How long to wait after a pack's first card has appeared, in milliseconds. Before that, the app may ignore a tap. */
const FIRST_CARD = 1250;

/** With fewer pixels, the browser spends less time on rendering. */
export const LOW_RESOLUTION_PHONE = { ...PHONE, deviceScaleFactor: 1 };

export const IPHONE_SAFE_AREA = { top: 47, bottom: 24 };

/** How long to wait after a match has opened, in milliseconds. Before that, the app may ignore a tap. */
const MATCHUP = 1400;

/** How long to wait for a screen's entrance animations, in milliseconds. */
const ENTRANCES = 1500;

export class User {
  readonly service: LocalService;
  /** For anything that the methods below don't cover. */
  readonly page: Page;
  errors: string[] = [];

  private readonly expected: RegExp[] = [];
  private screenshotCount = 0;
  private hasFakeClock = false;
  private safeArea = IPHONE_SAFE_AREA;
  private readonly lastTaps: { point: Point; at: number }[] = [];
  private swipedAt = 0;

  private constructor(
    page: Page,
    /** Browser features that Playwright's page doesn't offer. */
    private readonly devTools: CDPSession,
    private readonly options: Options,
  ) {
    this.page = page;
    this.service = options.service;
    page.on('pageerror', (error) => this.addError(String(error.stack ?? error)));
    page.on('console', (message) => {
      if (message.type() === 'error') this.addError(`${message.text()} (${message.location().url})`);
    });
  }

  static async create(context: BrowserContext, options: Options): Promise<User> {
    await context.addInitScript((url) => {
      Object.assign(globalThis, { NUVRA_SERVICE: url });
      // Nothing reads the app's log here, and sending it from the browser takes time.
      console.info = () => undefined;
    }, options.service.url);
    const page = await context.newPage();
    page.setDefaultTimeout(20_000);
    const devTools = await context.newCDPSession(page);
    const user = new User(page, devTools, options);
    await user.hasSafeArea(IPHONE_SAFE_AREA);
    return user;
  }

  async addsPhone(): Promise<User> {
    const browser = this.page.context().browser();
    if (!browser) throw new Error('The browser is closed');
    const context = await browser.newContext(LOW_RESOLUTION_PHONE);
    // If the whole browser closes, `context` may already be closed.
    this.page.context().on('close', () => context.close().catch(() => undefined));
    const other = await User.create(context, { ...this.options, screenshotFolder: undefined });
    other.errors = this.errors;
    return other;
  }

  private addError(text: string) {
    if (!this.expected.some((pattern) => pattern.test(text))) this.errors.push(text);
  }

  /** Errors in the browser's console fail a test, except those that match. */
  expectsError(pattern: RegExp) {
    this.expected.push(pattern);
  }

  /** Changes how much of the screen the phone's own bars cover. The default is an iPhone. */
  async hasSafeArea(insets: { top: number; bottom: number }) {
    this.safeArea = insets;
    await this.devTools.send('Emulation.setSafeAreaInsetsOverride', { insets });
  }

  /** Starts or restarts the app. `path` is the part of the address after the host. */
  async opensApp(path = '/') {
    // Don't wait until everything has loaded: by then, the first screen may be gone.
    await this.page.goto(this.options.site + path, { waitUntil: 'commit' });
    // Loading a page can reset the safe area.
    await this.hasSafeArea(this.safeArea);
  }

  /** Starts the app with a saved session, by default the demo user's. */
  async opensAppSignedIn(account?: Account) {
    await this.page.context().addInitScript(
      (stored) => {
        // Store the session only before the first start. After that, the app saves it itself.
        if (sessionStorage.getItem('journey')) return;
        sessionStorage.setItem('journey', 'begun');
        for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, value);
      },
      await this.service.fetchStoredSession(account),
    );
    await this.opensApp();
    await this.finds('Home', 'tab').waitFor();
  }

  /** The button, link or other control with this label. If there are several, the last one on the page. */
  finds(name: Name, ...roles: (typeof TAPPABLE)[number][]): Locator {
    return (roles.length ? roles : TAPPABLE)
      .map((role) => this.page.getByRole(role, { name, exact: typeof name === 'string' }))
      .reduce((any, one) => any.or(one))
      .filter({ visible: true })
      .last();
  }

  async taps(name: Name) {
    await this.tapsElement(this.finds(name));
  }

  /** Doesn't fail if the animation ends just before the tap. */
  async skipsAnimation() {
    const skip = this.finds('SKIP ANIMATION');
    await skip.waitFor();
    await this.tapsElement(skip, 3000).catch(() => {});
  }

  async skipsToSummary() {
    const skip = this.finds('SKIP TO SUMMARY');
    await skip.waitFor();
    await this.page.waitForTimeout(FIRST_CARD);
    await this.tapsElement(skip);
  }

  async continuesToMatch() {
    const start = this.finds('CONTINUE');
    await start.waitFor();
    await this.page.waitForTimeout(MATCHUP);
    await this.tapsElement(start);
  }

  /** Like `taps`, for an element that its label doesn't identify. */
  async tapsElement(target: Locator, timeout?: number) {
    // While a list is still sliding, a touch would only stop it.
    await this.page.waitForTimeout(Math.max(0, this.swipedAt + SLIDE - Date.now()));
    const point = await this.waitsUntilTappable(target, timeout);
    await target.tap({ timeout });
    this.lastTaps.push({ point, at: Date.now() });
  }

  /**
   * Taps a control, then taps the same spot again after each of these times, in milliseconds since the first tap,
   * whatever is there by then.
   */
  tapsRepeatedly(name: Name, ...moments: number[]) {
    return this.tapsRepeatedlyOffCenter(name, [0, 0], ...moments);
  }

  /** Like `tapsRepeatedly`, but taps this many points to the right of the control's center and below it. */
  async tapsRepeatedlyOffCenter(name: Name, [right, down]: Point, ...moments: number[]) {
    const center = await this.waitsUntilTappable(this.finds(name));
    const x = center[0] + right;
    const y = center[1] + down;
    const start = Date.now();
    for (const moment of [0, ...moments]) {
      await this.page.waitForTimeout(Math.max(0, start + moment - Date.now()));
      // On a busy machine, the tap may arrive late. So pass the intended time, which the app goes by.
      const timestamp = (start + moment) / 1000;
      await this.devTools.send('Input.dispatchTouchEvent', {
        type: 'touchStart',
        touchPoints: [{ x, y }],
        timestamp,
      });
      await this.devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp });
    }
    this.lastTaps.push({ point: [x, y], at: Date.now() });
  }

  /** Returns the element's center. */
  private async waitsUntilTappable(target: Locator, timeout?: number): Promise<Point> {
    await this.waitsForAnimations(target);
    // This also scrolls the element into view, so that its position is final.
    await target.tap({ trial: true, timeout });
    const { center, isInSheet } = await target.evaluate((element) => {
      const { x, y, width, height } = element.getBoundingClientRect();
      const middle: [number, number] = [x + width / 2, y + height / 2];
      return { center: middle, isInSheet: element.closest('[role="dialog"]') !== null };
    });

    const isNear = (other: Point) =>
      Math.hypot(center[0] - other[0], center[1] - other[1]) < REPEATED_TAP_DISTANCE;
    const last = this.lastTaps.findLast((tap) => isNear(tap.point));
    if (last) {
      const cooldown = last.at + REPEATED_TAP_TIME - Date.now();
      await this.page.waitForTimeout(Math.max(isInSheet ? SHEET_COOLDOWN : 0, cooldown));
    }
    return center;
  }

  /** The web page that the app shows in a frame. Waits until nothing covers it. */
  async findsWebPage(): Promise<FrameLocator> {
    const frame = this.page.locator('iframe').last();
    await this.waitsForAnimations(frame);
    await frame.evaluate(async (element) => {
      const { x, y, width, height } = element.getBoundingClientRect();
      while (document.elementFromPoint(x + width / 2, y + height / 2) !== element) {
        await new Promise((resolve) => requestAnimationFrame(resolve));
      }
    });
    return frame.contentFrame();
  }

  /** Waits until an element has stopped moving, or it would slip away from the finger. */
  async waitsForAnimations(target: Locator) {
    await target.evaluate((element) => {
      const entrances = document.getAnimations().filter(({ effect }) => {
        const moves = effect instanceof KeyframeEffect && effect.target?.contains(element);
        return moves && effect.getComputedTiming().endTime !== Number.POSITIVE_INFINITY;
      });
      return Promise.allSettled(entrances.map(({ finished }) => finished));
    });
  }

  async types(label: Name, text: string) {
    await this.page.getByLabel(label).filter({ visible: true }).last().fill(text);
  }

  private text(text: Name) {
    return this.page.getByText(text).locator(NOT_HIDDEN).filter({ visible: true });
  }

  async sees(text: Name) {
    await this.text(text).first().waitFor();
  }

  async noLongerSees(text: Name, timeout?: number) {
    await this.text(text).first().waitFor({ state: 'hidden', timeout });
  }

  /**
   * By default, the screen has 390 × 844 points. Set `immediately` if nothing on the screen is moving. With fewer
   * `steps`, the swipe is faster.
   */
  async swipes([fromX, fromY]: Point, [toX, toY]: Point, { immediately = false, steps = SWIPE_STEPS } = {}) {
    const finger = this.devTools;
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', share: number) =>
      finger.send('Input.dispatchTouchEvent', {
        type,
        touchPoints:
          type === 'touchEnd' ? [] : [{ x: fromX + (toX - fromX) * share, y: fromY + (toY - fromY) * share }],
      });
    // Elements that are still animating or sliding may ignore the swipe.
    if (!immediately) await this.page.waitForTimeout(SLIDE);
    await touch('touchStart', 0);
    for (let step = 1; step <= steps; step += 1) {
      await touch('touchMove', step / steps);
      await this.page.waitForTimeout(16);
    }
    await touch('touchEnd', 1);
    this.swipedAt = Date.now();
  }

  async opensScreen(...screen: Parameters<OpenScreen>) {
    await this.page.evaluate((args) => {
      (globalThis as unknown as { openScreen: OpenScreen }).openScreen(...args);
    }, screen);
  }

  /** From now on, each response takes at least this many milliseconds. */
  async hasSlowConnection(latency = 300) {
    await this.devTools.send('Network.emulateNetworkConditions', {
      offline: false,
      latency,
      downloadThroughput: 200_000,
      uploadThroughput: 100_000,
    });
  }

  /** Moves the clocks of the phone and of the service, then simulates a return to the app. */
  async waitsMinutes(minutes: number) {
    if (!this.hasFakeClock) await this.page.clock.install({ time: Date.now() });
    this.hasFakeClock = true;
    await this.page.clock.fastForward(minutes * 60_000);
    await this.service.do('pass-time', { minutes });
    await this.page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  }

  /** Presses the browser's "back" button, which stands in for the phone's. */
  async goesBack() {
    await this.page.evaluate(() => history.back());
  }

  async readsPixels(clip?: { x: number; y: number; width: number; height: number }) {
    return readPixels(await this.page.screenshot({ clip, scale: 'css' }));
  }

  /**
   * Takes a screenshot of this step, but only if the run saves screenshots. It first waits for animations and images,
   * unless `immediately` is set.
   */
  async takesScreenshot(step: string, { immediately = false } = {}) {
    const { screenshotFolder } = this.options;
    if (!screenshotFolder) return;
    this.screenshotCount += 1;
    if (!immediately) {
      await this.page.waitForLoadState('networkidle').catch(() => {});
      await this.page.waitForTimeout(ENTRANCES);
    }
    const name = `${String(this.screenshotCount).padStart(2, '0')}-${step.replace(/\W+/g, '-')}.png`;
    mkdirSync(screenshotFolder, { recursive: true });
    await this.page.screenshot({ path: join(screenshotFolder, name) });
  }
}
