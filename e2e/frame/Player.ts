import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import type { BrowserContext, CDPSession, FrameLocator, Locator, Page } from 'playwright-core';
import type { OpenScreen } from '@/screens/Dev/openScreen';
import { PHONE } from '../../scripts/chrome.mjs';
import type { Account, LocalService } from './LocalService';
import { readPicture } from './readPicture';

/** Covered screens and the closed drawer stay in the page, hidden from screen readers. */
const IN_SIGHT = 'xpath=self::*[not(ancestor-or-self::*[@aria-hidden="true" or @inert])]';

const TOUCHABLE = ['button', 'link', 'tab', 'switch', 'checkbox'] as const;

interface Place {
  site: string;
  service: LocalService;
  /** Where `shows` leaves its pictures; absent: nowhere. */
  pictures?: string;
}

type Name = string | RegExp;
type Point = [x: number, y: number];

const SWIPE_STEPS = 12;
const SLIDE = 700;

/** Within so many milliseconds, and points, the app takes two taps for one. */
const QUICK = 1300;
const NEAR = 40;
/** There a sheet has to stand still for so long first. */
const GLANCE = 650;
/** So long a pack's first card has to be in sight. */
const FIRST_CARD = 1250;

/** For journeys that nobody looks at: a browser spends much of their time on drawing. */
export const COARSE_PHONE = { ...PHONE, deviceScaleFactor: 1 };

export const AN_IPHONES_BARS = { top: 47, bottom: 24 };

/** There, where the bans were confirmed, two contenders have to be in sight. */
const MATCHUP = 1400;

/** The longest that a screen's elements take to come in. */
const ENTRANCES = 1500;

/** Somebody with the app in hand: what they see, tap and type, in the words on the screen. */
export class Player {
  readonly service: LocalService;
  /** For what the words below don't cover. */
  readonly page: Page;
  /** What went wrong on the page without the story expecting it. */
  complaints: string[] = [];

  private readonly expected: RegExp[] = [];
  private count = 0;
  private hasOwnClock = false;
  private bars = AN_IPHONES_BARS;
  private readonly lastTaps: { place: Point; at: number }[] = [];
  private swipedAt = 0;

  private constructor(
    page: Page,
    /** What a page can't do for itself, but the browser around it can. */
    private readonly browser: CDPSession,
    private readonly place: Place,
  ) {
    this.page = page;
    this.service = place.service;
    page.on('pageerror', (error) => this.complain(String(error.stack ?? error)));
    page.on('console', (message) => {
      if (message.type() === 'error') this.complain(`${message.text()} (${message.location().url})`);
    });
  }

  static async create(context: BrowserContext, place: Place): Promise<Player> {
    await context.addInitScript((url) => {
      Object.assign(globalThis, { NUVRA_SERVICE: url });
      // Nobody reads what the app notes here, and the browser would hand over every word.
      console.info = () => undefined;
    }, place.service.url);
    const page = await context.newPage();
    page.setDefaultTimeout(20_000);
    const browser = await context.newCDPSession(page);
    const player = new Player(page, browser, place);
    await player.hasBars(AN_IPHONES_BARS);
    return player;
  }

  /** Somebody else, with the app on a phone of their own. */
  async another(): Promise<Player> {
    const browser = this.page.context().browser();
    if (!browser) throw new Error('The browser is gone');
    const context = await browser.newContext(COARSE_PHONE);
    // The whole browser may be closing with it.
    this.page.context().on('close', () => context.close().catch(() => undefined));
    const other = await Player.create(context, { ...this.place, pictures: undefined });
    other.complaints = this.complaints;
    return other;
  }

  private complain(text: string) {
    if (!this.expected.some((pattern) => pattern.test(text))) this.complaints.push(text);
  }

  /** Errors on the console fail a journey, except those that its own faults bring about. */
  expectsError(pattern: RegExp) {
    this.expected.push(pattern);
  }

  /** The phone draws its own bars over the app's edges: an iPhone's, until this tells otherwise. */
  async hasBars(insets: { top: number; bottom: number }) {
    this.bars = insets;
    await this.browser.send('Emulation.setSafeAreaInsetsOverride', { insets });
  }

  /** Starts the app; `link` is the part of the address after the host. */
  async opens(link = '/') {
    // Not until everything has loaded: by then the first screen may have gone.
    await this.page.goto(this.place.site + link, { waitUntil: 'commit' });
    // A browser that was told something else meanwhile, such as a speed, may have lost them with the load.
    await this.hasBars(this.bars);
  }

  /** Starts the app with the session of an earlier run: the demonstration user's unless told otherwise. */
  async opensSignedIn(account?: Account) {
    await this.page.context().addInitScript(
      (stored) => {
        // Only at the first start: after that the app keeps its session itself.
        if (sessionStorage.getItem('journey')) return;
        sessionStorage.setItem('journey', 'begun');
        for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, value);
      },
      await this.service.storedSession(account),
    );
    await this.opens();
    await this.finds('Home', 'tab').waitFor();
  }

  /** The touchable thing with this label that lies on top. */
  finds(name: Name, ...roles: (typeof TOUCHABLE)[number][]): Locator {
    return (roles.length ? roles : TOUCHABLE)
      .map((role) => this.page.getByRole(role, { name, exact: typeof name === 'string' }))
      .reduce((any, one) => any.or(one))
      .filter({ visible: true })
      .last();
  }

  async taps(name: Name) {
    await this.touches(this.finds(name));
  }

  /** Ends the film of an opening, unless it ends by itself before the finger gets there. */
  async skipsFilm() {
    const skip = this.finds('SKIP ANIMATION');
    await skip.waitFor();
    await this.touches(skip, 3000).catch(() => {});
  }

  /** Has seen enough of a pack's cards. */
  async skipsCards() {
    const skip = this.finds('SKIP TO SUMMARY');
    await skip.waitFor();
    await this.page.waitForTimeout(FIRST_CARD);
    await this.touches(skip);
  }

  /** Has read who meets whom, and goes on to the match. */
  async entersMatch() {
    const start = this.finds('CONTINUE');
    await start.waitFor();
    await this.page.waitForTimeout(MATCHUP);
    await this.touches(start);
  }

  /** For one of several with the same label. */
  async touches(target: Locator, timeout?: number) {
    // What a finger has let go of slides on, and a touch meanwhile would only stop it.
    await this.page.waitForTimeout(Math.max(0, this.swipedAt + SLIDE - Date.now()));
    const place = await this.aimsAt(target, timeout);
    await target.tap({ timeout });
    this.lastTaps.push({ place, at: Date.now() });
  }

  /** Taps on and on where this stands, whatever comes there meanwhile: at these milliseconds after the first tap. */
  async tapsImpatiently(name: Name, ...moments: number[]) {
    const place = await this.aimsAt(this.finds(name));
    const [x, y] = place;
    const start = Date.now();
    for (const moment of [0, ...moments]) {
      await this.page.waitForTimeout(Math.max(0, start + moment - Date.now()));
      // A busy machine delays a tap, but not its own time.
      const timestamp = (start + moment) / 1000;
      await this.browser.send('Input.dispatchTouchEvent', {
        type: 'touchStart',
        touchPoints: [{ x, y }],
        timestamp,
      });
      await this.browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp });
    }
    this.lastTaps.push({ place, at: Date.now() });
  }

  /** Waits until a tap on it counts, and says where that goes. */
  private async aimsAt(target: Locator, timeout?: number): Promise<Point> {
    await this.comesToRest(target);
    // Brings it into sight, so that it has its place.
    await target.tap({ trial: true, timeout });
    const { place, isInSheet } = await target.evaluate((element) => {
      const { x, y, width, height } = element.getBoundingClientRect();
      const middle: [number, number] = [x + width / 2, y + height / 2];
      return { place: middle, isInSheet: element.closest('[role="dialog"]') !== null };
    });

    const isNear = (other: Point) => Math.hypot(place[0] - other[0], place[1] - other[1]) < NEAR;
    const last = this.lastTaps.findLast((tap) => isNear(tap.place));
    if (last) await this.page.waitForTimeout(Math.max(isInSheet ? GLANCE : 0, last.at + QUICK - Date.now()));
    return place;
  }

  /** The web page within the app, as soon as it has come in and a finger reaches it. */
  async reachesPage(): Promise<FrameLocator> {
    const frame = this.page.locator('iframe').last();
    await this.comesToRest(frame);
    await frame.evaluate(async (element) => {
      const { x, y, width, height } = element.getBoundingClientRect();
      while (document.elementFromPoint(x + width / 2, y + height / 2) !== element) {
        await new Promise((resolve) => requestAnimationFrame(resolve));
      }
    });
    return frame.contentFrame();
  }

  /** Waits until something has come in: on its way it would leave the finger that touches it. */
  async comesToRest(target: Locator) {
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
    return this.page.getByText(text).locator(IN_SIGHT).filter({ visible: true });
  }

  /** Waits until this text can be read. */
  async sees(text: Name) {
    await this.text(text).first().waitFor();
  }

  /** Waits until this text can no longer be read. */
  async seesNoMore(text: Name, timeout?: number) {
    await this.text(text).first().waitFor({ state: 'hidden', timeout });
  }

  /**
   * Draws a finger over the screen; points of the window, 390 × 844. `atOnce`: nothing moves there. The fewer
   * `steps`, the quicker the finger.
   */
  async swipes([fromX, fromY]: Point, [toX, toY]: Point, { atOnce = false, steps = SWIPE_STEPS } = {}) {
    const finger = this.browser;
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', share: number) =>
      finger.send('Input.dispatchTouchEvent', {
        type,
        touchPoints:
          type === 'touchEnd' ? [] : [{ x: fromX + (toX - fromX) * share, y: fromY + (toY - fromY) * share }],
      });
    // What has just come in, or is still sliding, would lose the touch.
    if (!atOnce) await this.page.waitForTimeout(SLIDE);
    await touch('touchStart', 0);
    for (let step = 1; step <= steps; step += 1) {
      await touch('touchMove', step / steps);
      await this.page.waitForTimeout(16);
    }
    await touch('touchEnd', 1);
    this.swipedAt = Date.now();
  }

  /** Opens a screen that nothing leads to yet. */
  async opensScreen(...screen: Parameters<OpenScreen>) {
    await this.page.evaluate((args) => {
      (globalThis as unknown as { openScreen: OpenScreen }).openScreen(...args);
    }, screen);
  }

  /** From now on each request takes so many milliseconds longer, as on a train. */
  async hasSlowConnection(latency = 300) {
    await this.browser.send('Network.emulateNetworkConditions', {
      offline: false,
      latency,
      downloadThroughput: 200_000,
      uploadThroughput: 100_000,
    });
  }

  /** Puts the phone away and takes it up again later, by its own clock and by the service's. */
  async waitsMinutes(minutes: number) {
    if (!this.hasOwnClock) await this.page.clock.install({ time: Date.now() });
    this.hasOwnClock = true;
    await this.page.clock.fastForward(minutes * 60_000);
    await this.service.do('pass-time', { minutes });
    await this.page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  }

  /** The phone's "back"; in the browser its toolbar's button. */
  async acceptBackPress() {
    await this.page.evaluate(() => history.back());
  }

  /** What is drawn now, to measure: `(await player.looks()).colourAt(195, 40)`. */
  async looks(clip?: { x: number; y: number; width: number; height: number }) {
    return readPicture(await this.page.screenshot({ clip, scale: 'css' }));
  }

  /**
   * A step of the story worth a picture. Costs nothing unless somebody asked for the pictures; then it waits
   * for entrances and pictures from the network, or with `atOnce` for nothing.
   */
  async shows(step: string, { atOnce = false } = {}) {
    if (!this.place.pictures) return;
    this.count += 1;
    if (!atOnce) {
      await this.page.waitForLoadState('networkidle').catch(() => {});
      await this.page.waitForTimeout(ENTRANCES);
    }
    const name = `${String(this.count).padStart(2, '0')}-${step.replace(/\W+/g, '-')}.png`;
    mkdirSync(this.place.pictures, { recursive: true });
    await this.page.screenshot({ path: join(this.place.pictures, name) });
  }
}
