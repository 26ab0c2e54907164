import type { Script } from 'node:vm';
import { Engine } from './Engine';
import { expoGlobal } from './expoModules';
import { nativeModules } from './nativeModules';
import type { Sales } from './phoneStore';
import { quiet } from './quiet';
import { Screen, type View } from './Screen';

export type Platform = 'android' | 'ios';

/** What the app lets the phone call. */
interface Callable {
  AppRegistry: { runApplication: (name: string, parameters: object) => void };
  RCTDeviceEventEmitter: { emit: (event: string, news: object) => void };
}

/** What a phone keeps while the app is closed. */
export interface Memory {
  storage: Map<string, string>;
  /** The keychain. */
  safe: Map<string, string>;
  sales: Sales;
}

export const emptyMemory = (): Memory => ({ storage: new Map(), safe: new Map(), sales: new Map() });

interface Options {
  platform: Platform;
  memory?: Memory;
  /** Where the app finds the service. */
  service?: string;
  /** The settings that the app was built with. */
  settings?: object;
  /** Where the phone got the app's code, if another machine served it. */
  address?: string;
  /** Looks at every view that is drawn. */
  inspect?: (view: View, holders: View[]) => void;
  complain?: (text: string) => void;
}

const ERROR = 3;
const FRAME = 16;

/**
 * A phone as far as the app's code can tell: it runs the bundle of a release build. Views are only held, and
 * nothing runs beside JavaScript's own thread: animations stand still.
 */
export class Phone {
  readonly engine = new Engine();
  readonly screen: Screen;
  private readonly callable: { [Name in keyof Callable]?: () => Callable[Name] } = {};
  private isOn = true;

  constructor({
    platform,
    memory = emptyMemory(),
    service,
    settings = {},
    address,
    inspect = () => {},
    complain = () => {},
  }: Options) {
    const { engine } = this;
    this.screen = new Screen(engine, inspect);
    const modules = nativeModules({
      platform,
      engine,
      address,
      storage: memory.storage,
      dom: this.screen.dom,
      tell: (event, news) => this.tell(event, news),
      complain,
    });
    /** Every animated value keeps what it began with. */
    const animations = quiet(
      { getStaticFeatureFlag: () => false, synchronizableGetDirty: () => false },
      () => () => engine.give({}),
    );
    /** A phone that is off does nothing more. */
    const ifOn = (work: () => void) => () => {
      if (this.isOn) work();
    };
    const later = (work: () => void, pause?: number) => setTimeout(ifOn(work), pause);

    engine.define({
      NUVRA_SERVICE: service,
      HermesInternal: quiet({ hasPromise: () => true }),
      RN$Bridgeless: true,
      RN$registerCallableModule: (name: keyof Callable, load: () => never) => {
        this.callable[name] = load;
      },
      RN$LegacyInterop_UIManager_getConstants: () => ({}),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
      __nativeComponentRegistry__hasComponent: () => true,
      __turboModuleProxy: (name: string) => modules[name],
      nativeModuleProxy: modules,
      nativeFabricUIManager: quiet(this.screen.manager),
      nativeLoggingHook: (message: string, level: number) => {
        if (level >= ERROR) complain(message);
      },
      __workletsModuleProxy: animations,
      __reanimatedModuleProxy: animations,
      expo: expoGlobal(platform, memory, settings),
      TextEncoder,
      atob,
      setTimeout: later,
      setInterval: (work: () => void, pause?: number) => setInterval(ifOn(work), pause),
      requestAnimationFrame: (draw: (time: number) => void) => later(() => draw(performance.now()), FRAME),
      clearTimeout,
      clearInterval,
      cancelAnimationFrame: clearTimeout,
    });
  }

  /** Opens the app: runs its code and has it draw its root. */
  open(bundle: Script) {
    this.engine.run(bundle);
    this.callable.AppRegistry?.().runApplication('main', { rootTag: 1 });
  }

  /** Tells the app what has happened outside it: `hardwareBackPress`, `url` … */
  tell(event: string, news: object) {
    if (this.isOn) this.callable.RCTDeviceEventEmitter?.().emit(event, this.engine.give(news));
  }

  turnOff() {
    this.isOn = false;
  }
}
