import { setTimeout as pause } from 'node:timers/promises';
import type { Script } from 'node:vm';
import type { AccessibilityState } from 'react-native';
import type { LocalService } from '../frame/LocalService';
import { faultsOf } from './faults';
import { fontsOf, type HasFont } from './fonts';
import { emptyMemory, Phone, type Platform } from './phone/Phone';
import type { View } from './phone/Screen';

type Name = string | RegExp;

/** Milliseconds. */
const PATIENCE = 20_000;
const LOOK_AGAIN = 50;

const fits = (name: Name, text: unknown) =>
  typeof text === 'string' && (typeof name === 'string' ? text === name : name.test(text));

const textOf = ({ props, children }: View): string =>
  typeof props.text === 'string' ? props.text : children.map(textOf).join('');

const isText = ({ kind }: View) => kind === 'RCTText';

/** Whether a view, one of a line from the outermost to the innermost, is out of sight with all that it holds. */
const isHidden = ({ props }: View, place: number, line: View[]) =>
  props.display === 'none' ||
  props.accessibilityElementsHidden === true ||
  props.importantForAccessibility === 'no-hide-descendants' ||
  (line[place - 1]?.kind === 'RNSScreenStack' && line[place - 1]?.children.at(-1) !== line[place]);

/** The same, or it can't be touched for now. */
const isOutOfReach: typeof isHidden = (view, place, line) =>
  isHidden(view, place, line) ||
  (view.props.accessibilityState as AccessibilityState | undefined)?.disabled === true;

/** Somebody with a phone in hand, who speaks as the browser's `Player` does. */
export class PhonePlayer {
  /** What went wrong in the app, and what of its views the phone would refuse. */
  readonly complaints = new Set<string>();
  private readonly memory = emptyMemory();
  private readonly hasFont: HasFont;
  private phone: Phone;

  constructor(
    readonly platform: Platform,
    private readonly bundle: Script,
    readonly service: LocalService,
    /** Where a debug build got its code. It looks for the service there, and a release build where it is told. */
    private readonly address?: string,
  ) {
    this.hasFont = fontsOf(platform);
    this.phone = this.takesPhone();
  }

  private takesPhone() {
    const { port } = new URL(this.service.url);
    return new Phone({
      platform: this.platform,
      memory: this.memory,
      service: this.address ? undefined : `http://127.0.0.1:${port}`,
      settings: { NUVRA_SERVICE_PORT: port },
      address: this.address,
      complain: (text) => this.complaints.add(text),
      inspect: (view, holders) => {
        const place = [...holders.slice(-3), view].map(({ kind }) => kind).join(' > ');
        for (const fault of faultsOf(view, holders.at(-1), this.hasFont)) {
          this.complaints.add(`${fault} (${place}, "${textOf(view).slice(0, 40)}")`);
        }
      },
    });
  }

  /** Starts the app, or ends it and starts it again. */
  opens() {
    this.phone.turnOff();
    this.phone = this.takesPhone();
    this.phone.open(this.bundle);
  }

  private inSight(isOut = isHidden): View[] {
    return this.phone.screen
      .views()
      .filter(([view, holders]) => ![...holders, view].some(isOut))
      .map(([view]) => view);
  }

  /** Waits for the uppermost view that is meant. */
  private async finds(name: Name, isMeant: (view: View) => boolean, isOut = isHidden): Promise<View> {
    for (const end = Date.now() + PATIENCE; Date.now() < end; await pause(LOOK_AGAIN)) {
      const found = this.inSight(isOut).findLast(isMeant);
      if (found) return found;
    }
    const texts = this.inSight().flatMap((view) => (isText(view) ? textOf(view) : []));
    throw new Error(`There is no "${name}", but: ${texts.join(' | ')}`);
  }

  /** Waits until this can be read. */
  async sees(text: Name) {
    await this.finds(text, (view) => isText(view) && fits(text, textOf(view)));
  }

  /** Waits for what is called so, by its label or its text, and can be touched. */
  private findsNamed(name: Name): Promise<View> {
    return this.finds(
      name,
      (view) => fits(name, view.props.accessibilityLabel) || (isText(view) && fits(name, textOf(view))),
      isOutOfReach,
    );
  }

  async taps(name: Name) {
    const view = await this.findsNamed(name);
    // Nothing is laid out, so every view gets a place of its own: two taps on one spot may count as one.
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
    const field = await this.findsNamed(label);
    this.phone.screen.send(field, 'topFocus');
    this.phone.screen.send(field, 'topChange', { text, eventCount: 1 });
  }

  /** Android's button; an iPhone's swipe, which takes the uppermost screen that lies on another. */
  acceptBackPress() {
    if (this.platform === 'android') return this.phone.tell('hardwareBackPress', {});
    const stack = this.inSight().findLast(
      ({ kind, children }) => kind === 'RNSScreenStack' && children.length > 1,
    );
    const top = stack?.children.at(-1);
    if (top) this.phone.screen.send(top, 'topDismissed', { dismissCount: 1 });
  }

  /** Opens a screen by its id, which is its title then. */
  async opensScreen(id: string, props: object = {}) {
    this.phone.engine.call('openScreen', id, props, 'modal');
    await this.sees(id);
  }

  /** Opens a screen, waits until it has loaded, and leaves it. */
  async looksAt(id: string, props: object) {
    await this.opensScreen(id, props);
    const isLoading = () => this.inSight().some(({ props }) => props.accessibilityLabel === 'Loading');
    const end = Date.now() + PATIENCE;
    while (isLoading() && Date.now() < end) await pause(LOOK_AGAIN);
    if (isLoading()) throw new Error(`${id} never loads`);
    this.acceptBackPress();
  }

  /** Waits until the phone's store holds so many purchases that the app hasn't finished. */
  async hasUnfinished(count: number) {
    for (const end = Date.now() + PATIENCE; Date.now() < end; await pause(LOOK_AGAIN)) {
      if (this.memory.sales.size === count) return;
    }
    throw new Error(`${this.memory.sales.size} purchases are unfinished instead of ${count}`);
  }

  /** Opens a link elsewhere on the phone. */
  follows(link: string) {
    this.phone.tell('url', { url: link });
  }
}
