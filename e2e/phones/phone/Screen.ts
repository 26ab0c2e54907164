import type { Engine } from './Engine';

/** Don't hold on to a view: when it changes, React creates a new object for it. */
export interface View {
  tag: number;
  /** The name of the view's native component, such as `RCTText` or `RNSScreen`. */
  kind: string;
  props: Record<string, unknown>;
  children: View[];
  /** React's identifier for the view. It stays the same when React creates a new `View` for it. */
  instance: object;
}

type Props = View['props'];
type OnMeasured = (...numbers: number[]) => void;
type SendEvent = (instance: object, type: string, event: object) => void;

const LAYOUT = { x: 0, y: 0, width: 390, height: 844 };
const { x, y, width, height } = LAYOUT;

const measurements = {
  measure: (_view: View, onMeasured: OnMeasured) => onMeasured(x, y, width, height, x, y),
  measureInWindow: (_view: View, onMeasured: OnMeasured) => onMeasured(x, y, width, height),
  // Lists render only the rows that fit on the screen. Report the height of rows as 0, so that more of them fit. Rows
  // are the views with an absolute position.
  measureLayout: ({ props }: View, _relative: View, _onError: unknown, onMeasured: OnMeasured) =>
    onMeasured(x, y, width, props.position === 'absolute' ? 0 : height),
  getBoundingClientRect: () => [x, y, width, height],
};

/** Makes `name in view` true for every name. The animation library uses this to recognize native objects. */
const asNativeObject = (view: View): View => new Proxy(view, { has: () => true });

/** Records the views that the app renders. There is no layout: the app is told that most views fill the window. */
export class Screen {
  private readonly roots = new Map<number, View[]>();
  private readonly laidOut = new WeakSet<object>();
  private readonly inspected = new WeakSet<View>();
  private readonly parents = new WeakMap<object, object>();
  private sendEvent: SendEvent = () => {};

  /** `inspect` is called for new and changed views, with their parents from the outermost to the innermost. */
  constructor(
    private readonly engine: Engine,
    private readonly inspect: (view: View, parents: View[]) => void,
  ) {}

  /** Every view with its parents, the outermost first. In the order in which they are drawn. */
  views(): [view: View, parents: View[]][] {
    const found: [View, View[]][] = [];
    const add = (views: View[], parents: View[]) => {
      for (const view of views) {
        found.push([view, parents]);
        if (view.children.length) add(view.children, [...parents, view]);
      }
    };
    for (const root of this.roots.values()) add(root, []);
    return found;
  }

  /** Sends the app an event of a view, such as `topTouchStart` or `topChange`. */
  send(view: View, type: string, event: object = {}) {
    this.sendEvent(view.instance, type, this.engine.copy({ target: view.tag, ...event }));
  }

  private processNewViews() {
    for (const [view, parents] of this.views()) {
      if (!this.inspected.has(view)) this.inspect(view, parents);
      this.inspected.add(view);
      const isWebPage = view.kind === 'RNCWebView';
      if ((isWebPage || view.props.onLayout) && !this.laidOut.has(view.instance)) {
        this.laidOut.add(view.instance);
        // Web pages stay empty, but report that they have loaded.
        if (isWebPage) this.send(view, 'topLoadingFinish');
        else this.send(view, 'topLayout', { layout: LAYOUT });
      }
    }
  }

  /** The functions that React calls to create and update views. */
  readonly manager = {
    createNode: (tag: number, kind: string, _root: number, props: Props | null, instance: object) =>
      asNativeObject({ tag, kind, props: props ?? {}, children: [], instance }),
    cloneNodeWithNewChildren: (view: View) => asNativeObject({ ...view, children: [] }),
    cloneNodeWithNewProps: (view: View, props: Props) =>
      asNativeObject({ ...view, props: { ...view.props, ...props } }),
    cloneNodeWithNewChildrenAndProps: (view: View, props: Props) =>
      asNativeObject({ ...view, children: [], props: { ...view.props, ...props } }),
    appendChild: (view: View, child: View) => {
      this.parents.set(child.instance, view.instance);
      view.children.push(child);
      return view;
    },
    createChildSet: (): View[] => [],
    appendChildToSet: (views: View[], child: View) => void views.push(child),
    completeRoot: (root: number, views: View[]) => {
      this.roots.set(root, views);
      setTimeout(() => this.processNewViews());
    },

    registerEventHandler: (sendEvent: SendEvent) => {
      this.sendEvent = sendEvent;
    },
    unstable_DefaultEventPriority: 0,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 2,
    unstable_IdleEventPriority: 3,
    unstable_getCurrentEventPriority: () => 0,
    ...measurements,
  };

  /** The functions that React calls for existing views. Events need `getParentNode` to bubble up. */
  readonly dom = {
    getParentNode: ({ instance }: View) => this.parents.get(instance) ?? null,
    ...measurements,
  };
}
