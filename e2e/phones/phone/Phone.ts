import type { Script } from 'node:vm';
import { Engine } from './Engine';
import { expoGlobal } from './expoModules';
import { nativeModules } from './nativeModules';
import type { Purchases } from './phoneStore';
import { Screen, type View } from './Screen';
import { stub } from './stub';

export type Platform = 'android' | 'ios';

/** Modules in the app's JavaScript that a phone's native code calls. */
interface Callable {
  AppRegistry: { runApplication: (name: string, parameters: object) => void };
  RCTDeviceEventEmitter: { emit: (event: string, data: object) => void };
}

/** What stays on the phone while the app is closed. */
export interface Memory {
  storage: Map<string, string>;
  keychain: Map<string, string>;
  purchases: Purchases;
}

export const emptyMemory = (): Memory => ({
  storage: new Map(),
  keychain: new Map(),
  purchases: new Map(),
});

interface Options {
  platform: Platform;
  memory?: Memory;
  /** The service's address. */
  service?: string;
  /** The settings that the app was built with. */
  settings?: object;
  /** The address that the app's code was loaded from. Only for debug builds. */
  address?: string;
  /** Called for new and changed views. */
  inspect?: (view: View, parents: View[]) => void;
  onError?: (text: string) => void;
}

const ERROR_LEVEL = 3;
/** Milliseconds between two frames. */
const FRAME = 16;

/**
 * A simulated phone that runs the app's Android or iOS code. Views are recorded but not displayed, and animations don't
 * run.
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
    onError = () => {},
  }: Options) {
    const { engine } = this;
    this.screen = new Screen(engine, inspect);
    const modules = nativeModules({
      platform,
      engine,
      address,
      storage: memory.storage,
      dom: this.screen.dom,
      emit: (event, data) => this.emit(event, data),
      onError,
    });
    /** Replaces the native modules of the animation library. Nothing moves. */
    const animations = stub(
      { getStaticFeatureFlag: () => false, synchronizableGetDirty: () => false },
      () => () => engine.copy({}),
    );
    const ifOn = (run: () => void) => () => {
      if (this.isOn) run();
    };
    const setPhoneTimeout = (run: () => void, delay?: number) => setTimeout(ifOn(run), delay);

    engine.define({
      NUVRA_SERVICE: service,
      HermesInternal: stub({ hasPromise: () => true }),
      RN$Bridgeless: true,
      RN$registerCallableModule: (name: keyof Callable, load: () => never) => {
        this.callable[name] = load;
      },
      RN$LegacyInterop_UIManager_getConstants: () => ({}),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
      __nativeComponentRegistry__hasComponent: () => true,
      __turboModuleProxy: (name: string) => modules[name],
      nativeModuleProxy: modules,
      nativeFabricUIManager: stub(this.screen.manager),
      nativeLoggingHook: (message: string, level: number) => {
        if (level >= ERROR_LEVEL) onError(message);
      },
      __workletsModuleProxy: animations,
      __reanimatedModuleProxy: animations,
      expo: expoGlobal(platform, memory, settings),
      TextEncoder,
      atob,
      setTimeout: setPhoneTimeout,
      setInterval: (run: () => void, delay?: number) => setInterval(ifOn(run), delay),
      requestAnimationFrame: (run: (time: number) => void) =>
        setPhoneTimeout(() => run(performance.now()), FRAME),
      clearTimeout,
      clearInterval,
      cancelAnimationFrame: clearTimeout,
    });
  }

  open(bundle: Script) {
    this.engine.run(bundle);
    this.callable.AppRegistry?.().runApplication('main', { rootTag: 1 });
  }

  /** Sends the app an event from outside, such as `hardwareBackPress` or `url`. */
  emit(event: string, data: object) {
    if (this.isOn) this.callable.RCTDeviceEventEmitter?.().emit(event, this.engine.copy(data));
  }

  turnOff() {
    this.isOn = false;
  }
}
