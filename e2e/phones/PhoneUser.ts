import { setTimeout as wait } from 'node:timers/promises';
import type { Script } from 'node:vm';
import type { AccessibilityState } from 'react-native';
import type { LocalService } from '../helpers/LocalService';
import { findProblems } from './findProblems';
import { fontCheck, type HasFont } from './fonts';
import { emptyMemory, Phone, type Platform } from './phone/Phone';
import type { View } from './phone/Screen';

type Name = string | RegExp;

/** In milliseconds. */
const TIMEOUT = 20_000;
/** Pause between two checks, in milliseconds. */
const INTERVAL = 50;

const matches = (name: Name, text: unknown) =>
  typeof text === 'string' && (typeof name === 'string' ? text === name : name.test(text));

const textOf = ({ props, children }: View): string =>
  typeof props.text === 'string' ? props.text : children.map(textOf).join('');

const isText = ({ kind }: View) => kind === 'RCTText';

/**
 * Whether a view hides itself and everything in it. `path` leads from the outermost view to the innermost one, with
 * this view at `index`.
 */
const isHidden = ({ props }: View, index: number, path: View[]) =>
  props.display === 'none' ||
  props.accessibilityElementsHidden === true ||
  props.importantForAccessibility === 'no-hide-descendants' ||
  (path[index - 1]?.kind === 'RNSScreenStack' && path[index - 1]?.children.at(-1) !== path[index]);

const isHiddenOrDisabled: typeof isHidden = (view, index, path) =>
  isHidden(view, index, path) ||
  (view.props.accessibilityState as AccessibilityState | undefined)?.disabled === true;

/** A user of the Android or iOS app on a simulated phone. Has some of the methods of the browser's `User`. */
export class PhoneUser {
  /** Errors in the app, and views that a real phone would reject or show wrongly. */
  readonly errors = new Set<string>();
  private readonly memory = emptyMemory();
  private readonly hasFont: HasFont;
  private phone: Phone;

  constructor(
    readonly platform: Platform,
    private readonly bundle: Script,
    readonly service: LocalService,
    /**
     * The address that a debug build was loaded from. A debug build looks for the service on that machine; a release
     * build is told the service's address.
     */
    private readonly address?: string,
  ) {
    this.hasFont = fontCheck(platform);
    this.phone = this.createPhone();
  }

  private createPhone() {
    const { port } = new URL(this.service.url);
    return new Phone({
      platform: this.platform,
      memory: this.memory,
      service: this.address ? undefined : `http://127.0.0.1:${port}`,
      settings: { NUVRA_SERVICE_PORT: port },
      address: this.address,
      onError: (text) => this.errors.add(text),
      inspect: (view, parents) => {
        const path = [...parents.slice(-3), view].map(({ kind }) => kind).join(' > ');
        for (const problem of findProblems(view, parents.at(-1), this.hasFont)) {
          this.errors.add(`${problem} (${path}, "${textOf(view).slice(0, 40)}")`);
        }
      },
    });
  }

  opensApp() {
    this.phone.turnOff();
    this.phone = this.createPhone();
    this.phone.open(this.bundle);
  }

  private visibleViews(isExcluded = isHidden): View[] {
    return this.phone.screen
      .views()
      .filter(([view, parents]) => ![...parents, view].some(isExcluded))
      .map(([view]) => view);
  }

  private async finds(name: Name, isMatch: (view: View) => boolean, isExcluded = isHidden): Promise<View> {
    for (const end = Date.now() + TIMEOUT; Date.now() < end; await wait(INTERVAL)) {
      const found = this.visibleViews(isExcluded).findLast(isMatch);
      if (found) return found;
    }
    const texts = this.visibleViews().flatMap((view) => (isText(view) ? textOf(view) : []));
    throw new Error(`"${name}" is not on the screen, only: ${texts.join(' | ')}`);
  }

  async sees(text: Name) {
    await this.finds(text, (view) => isText(view) && matches(text, textOf(view)));
  }

  private findsControl(name: Name): Promise<View> {
    return this.finds(
      name,
      (view) => matches(name, view.props.accessibilityLabel) || (isText(view) && matches(name, textOf(view))),
      isHiddenOrDisabled,
    );
  }

  async taps(name: Name) {
    const view = await this.findsControl(name);
    // Views have no real positions here. Give each its own, since the app ignores repeated taps on the same spot.
    const finger = {
      identifier: 0,
      target: view.tag,
      pageX: 100 * view.tag,
      pageY: 0,
      timestamp: Date.now(),
    };
    this.phone.screen.send(view, 'topTouchStart', { touches: [finger], changedTouches: [finger] });
    this.phone.screen.send(view, 'topTouchEnd', { touches: [], changedTouches: [finger] });
  }

  async types(label: Name, text: string) {
    const field = await this.findsControl(label);
    this.phone.screen.send(field, 'topFocus');
    this.phone.screen.send(field, 'topChange', { text, eventCount: 1 });
  }

  /** Presses Android's "back" button. On an iPhone, swipes the top screen away. */
  goesBack() {
    if (this.platform === 'android') return this.phone.emit('hardwareBackPress', {});
    const stack = this.visibleViews().findLast(
      ({ kind, children }) => kind === 'RNSScreenStack' && children.length > 1,
    );
    const top = stack?.children.at(-1);
    if (top) this.phone.screen.send(top, 'topDismissed', { dismissCount: 1 });
  }

  /** Opens any screen directly, as a modal with the screen's id as its title. */
  async opensScreen(id: string, props: object = {}) {
    this.phone.engine.call('openScreen', id, props, 'modal');
    await this.sees(id);
  }

  async visitsScreen(id: string, props: object) {
    await this.opensScreen(id, props);
    const isLoading = () => this.visibleViews().some(({ props }) => props.accessibilityLabel === 'Loading');
    const end = Date.now() + TIMEOUT;
    while (isLoading() && Date.now() < end) await wait(INTERVAL);
    if (isLoading()) throw new Error(`${id} doesn't finish loading`);
    this.goesBack();
  }

  /** Waits until the phone's store has this many purchases that the app still has to finish. */
  async hasUnfinishedPurchases(count: number) {
    for (const end = Date.now() + TIMEOUT; Date.now() < end; await wait(INTERVAL)) {
      if (this.memory.purchases.size === count) return;
    }
    throw new Error(`${this.memory.purchases.size} purchases are unfinished instead of ${count}`);
  }

  opensLink(link: string) {
    this.phone.emit('url', { url: link });
  }
}
