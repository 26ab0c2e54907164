import type { Engine } from './Engine';

/** One view, as the app has described it. A changed view is a new one in the place of the old. */
export interface View {
  tag: number;
  /** The platform's name for what it is: `RCTText`, `RCTRawText`, `RNSScreen` … */
  kind: string;
  props: Record<string, unknown>;
  children: View[];
  /** What React knows it by, whatever becomes of its properties. */
  instance: object;
}

type Props = View['props'];
type Measured = (...numbers: number[]) => void;
type TellEvent = (instance: object, type: string, event: object) => void;

const LAYOUT = { x: 0, y: 0, width: 390, height: 844 };
const { x, y, width, height } = LAYOUT;

const measures = {
  measure: (_view: View, done: Measured) => done(x, y, width, height, x, y),
  measureInWindow: (_view: View, done: Measured) => done(x, y, width, height),
  // Lists place their rows themselves. Without height all of them are in sight.
  measureLayout: ({ props }: View, _relative: View, _failed: unknown, done: Measured) =>
    done(x, y, width, props.position === 'absolute' ? 0 : height),
  getBoundingClientRect: () => [x, y, width, height],
};

/** Objects from outside the app have every name when one asks with `in`. The animations know them by that. */
const fromOutside = (view: View): View => new Proxy(view, { has: () => true });

/**
 * Holds the views that the app wants drawn. Nothing is laid out: every view is told that it fills the window,
 * which is enough for lists to begin.
 */
export class Screen {
  private readonly roots = new Map<number, View[]>();
  private readonly laidOut = new WeakSet<object>();
  private readonly inspected = new WeakSet<View>();
  private readonly holders = new WeakMap<object, object>();
  private tell: TellEvent = () => {};

  /** `inspect` sees every view that is ever drawn, once, with what holds it. */
  constructor(
    private readonly engine: Engine,
    private readonly inspect: (view: View, holders: View[]) => void,
  ) {}

  /** Every view with those that hold it, the outermost first. What lies on top comes last. */
  views(): [view: View, holders: View[]][] {
    const found: [View, View[]][] = [];
    const add = (views: View[], holders: View[]) => {
      for (const view of views) {
        found.push([view, holders]);
        if (view.children.length) add(view.children, [...holders, view]);
      }
    };
    for (const root of this.roots.values()) add(root, []);
    return found;
  }

  /** Tells the app what has happened to a view: `topTouchStart`, `topChange` … */
  send(view: View, type: string, event: object = {}) {
    this.tell(view.instance, type, this.engine.give({ target: view.tag, ...event }));
  }

  private lookOver() {
    for (const [view, holders] of this.views()) {
      if (!this.inspected.has(view)) this.inspect(view, holders);
      this.inspected.add(view);
      const isPage = view.kind === 'RNCWebView';
      if ((isPage || view.props.onLayout) && !this.laidOut.has(view.instance)) {
        this.laidOut.add(view.instance);
        // Web pages stay empty, but are there at once.
        if (isPage) this.send(view, 'topLoadingFinish');
        else this.send(view, 'topLayout', { layout: LAYOUT });
      }
    }
  }

  /** What React asks of a phone to have views drawn. */
  readonly manager = {
    createNode: (tag: number, kind: string, _root: number, props: Props | null, instance: object) =>
      fromOutside({ tag, kind, props: props ?? {}, children: [], instance }),
    cloneNodeWithNewChildren: (view: View) => fromOutside({ ...view, children: [] }),
    cloneNodeWithNewProps: (view: View, props: Props) =>
      fromOutside({ ...view, props: { ...view.props, ...props } }),
    cloneNodeWithNewChildrenAndProps: (view: View, props: Props) =>
      fromOutside({ ...view, children: [], props: { ...view.props, ...props } }),
    appendChild: (view: View, child: View) => {
      this.holders.set(child.instance, view.instance);
      view.children.push(child);
      return view;
    },
    createChildSet: (): View[] => [],
    appendChildToSet: (views: View[], child: View) => void views.push(child),
    completeRoot: (root: number, views: View[]) => {
      this.roots.set(root, views);
      setTimeout(() => this.lookOver());
    },

    registerEventHandler: (tell: TellEvent) => {
      this.tell = tell;
    },
    unstable_DefaultEventPriority: 0,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 2,
    unstable_IdleEventPriority: 3,
    unstable_getCurrentEventPriority: () => 0,
    ...measures,
  };

  /** What the app asks of a view that is there. An event climbs from each to the one that holds it. */
  readonly dom = {
    getParentNode: ({ instance }: View) => this.holders.get(instance) ?? null,
    ...measures,
  };
}
