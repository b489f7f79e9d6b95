// The native views. React Native's renderer never changes a node: it makes new ones from old ones, and hands over the
// whole tree when a picture is complete.
import { textFields } from './fields.ts';
import { misfits } from './fits.ts';
import type { Interfaces } from './interfaces.ts';
import type { Phone } from './phone.ts';

export type ViewNode = {
  tag: number;
  name: string;
  props: {
    text?: string;
    mostRecentEventCount?: number;
    keyboardType?: string;
    editable?: boolean;
    accessibilityLabel?: string;
    allowFontScaling?: boolean;
    maxFontSizeMultiplier?: number;
    onLayout?: unknown;
    onClick?: unknown;
    newSource?: { uri?: string };
  };
  children: ViewNode[];
  /** React's own record of the view: events are sent to it. */
  handle: Fiber;
};
export type Fiber = { type: unknown; return: Fiber | null };
type Measured = (...box: number[]) => void;

const SIZE = { x: 0, y: 0, width: 375, height: 667 };
const PAGE = { url: 'about:blank', loading: false, title: '', canGoBack: false, canGoForward: false };

export function nativeViews(phone: Phone, interfaces: Interfaces['views']) {
  const roots = new Map<number, ViewNode[]>();
  const known = new Set<number>();
  const fields = textFields(phone);

  /** Every view hears its size once, always the window's; every web page and PDF counts as loaded, and a page says so. */
  function live() {
    for (const { tag, name, props, handle } of allViews(phone.views)) {
      if (known.has(tag)) continue;
      known.add(tag);
      if (props.onLayout) phone.hear(handle, 'topLayout', { target: tag, layout: SIZE });
      if (name === 'RNCWebView') {
        phone.hear(handle, 'topLoadingFinish', { target: tag, ...PAGE });
        const data = JSON.stringify({ loaded: true });
        phone.hear(handle, 'topMessage', { target: tag, ...PAGE, url: props.newSource?.uri, data });
      }
      if (name === 'RNPDFPdfView') phone.hear(handle, 'topChange', { message: 'loadComplete|1|210|297' });
    }
  }

  /** The view with what is new about it. */
  function withProps(view: ViewNode, props: object | null): ViewNode {
    const types = Object.keys(props ?? {}).flatMap((name) => interfaces[view.name]?.[name] ?? []);
    for (const misfit of misfits({ ...props }, types)) phone.fault(`${view.name}: ${misfit} (${placeOf(view)})`);
    return { ...view, props: { ...view.props, ...props } };
  }

  return {
    createNode: (tag: number, name: string, _root: number, props: object | null, handle: Fiber) =>
      withProps({ tag, name, props: {}, children: [], handle }, props),
    cloneNodeWithNewProps: withProps,
    cloneNodeWithNewChildren: (view: ViewNode) => ({ ...view, children: [] }),
    cloneNodeWithNewChildrenAndProps: (view: ViewNode, props: object) => ({ ...withProps(view, props), children: [] }),
    createChildSet: () => [],
    appendChild(parent: ViewNode, child: ViewNode) {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set: ViewNode[], child: ViewNode) => void set.push(child),
    completeRoot(root: number, set: ViewNode[]) {
      phone.views = [...roots.set(root, set).values()].flat();
      phone.pictures++;
      fields.draw();
      setImmediate(live);
    },
    registerEventHandler(hear: Phone['hear']) {
      phone.hear = (...event) => phone.run(() => hear(...event));
    },
    measure: (_: ViewNode, done: Measured) => done(0, 0, SIZE.width, SIZE.height, 0, 0),
    measureInWindow: (_: ViewNode, done: Measured) => done(0, 0, SIZE.width, SIZE.height),
    setNativeProps() {},
    dispatchCommand: fields.command,
    unstable_DefaultEventPriority: 0,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 2,
    unstable_IdleEventPriority: 3,
    unstable_getCurrentEventPriority: () => 0,
  };
}

/** All views of a tree, from top to bottom. */
export function* allViews(views: ViewNode[]): Generator<ViewNode> {
  for (const view of views) {
    yield view;
    yield* allViews(view.children);
  }
}

/** The components that have drawn a view, the innermost first. */
export function drawnBy({ handle }: ViewNode) {
  const names: string[] = [];
  for (let fiber: Fiber | null = handle; fiber; fiber = fiber.return)
    if (typeof fiber.type === 'function') names.push(fiber.type.name);
  return names;
}

/** Where on a page a view stands, in words for the report. */
export const placeOf = (view: ViewNode) => [...new Set(drawnBy(view))].slice(0, 8).join(' in ');
