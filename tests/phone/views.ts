// The native views. React Native's renderer never changes a node: it makes new nodes from old ones, and hands over the whole
// tree when a render is complete.
import { textFields } from './fields.ts';
import type { Interfaces } from './interfaces.ts';
import { layOut } from './layout.ts';
import type { Phone } from './phone.ts';
import { typeErrors } from './typeErrors.ts';

export type ViewNode = {
  tag: number;
  name: string;
  props: {
    text?: string;
    role?: string;
    mostRecentEventCount?: number;
    keyboardType?: string;
    editable?: boolean;
    accessible?: boolean;
    accessibilityLabel?: string;
    accessibilityLiveRegion?: string;
    'aria-label'?: string;
    'aria-live'?: string;
    collapsable?: boolean;
    flex?: number;
    flexBasis?: number | string;
    allowFontScaling?: boolean;
    maxFontSizeMultiplier?: number;
    fontSize?: number;
    lineHeight?: number;
    numberOfLines?: number;
    adjustsFontSizeToFit?: boolean;
    edges?: { top: string; bottom: string };
    display?: string;
    selectionColor?: number;
    transform?: object[];
    onLayout?: unknown;
    onClick?: unknown;
    newSource?: { uri?: string };
    /** Of a picture. */
    source?: { uri?: string } | { uri?: string }[];
  };
  children: ViewNode[];
  /** React's own record of the view: events are sent to it. */
  handle: Fiber;
};
export type Fiber = {
  type: unknown;
  return: Fiber | null;
  memoizedProps?: { children?: { props: { stopColor: string; stopOpacity?: number } }[] };
};
type Measured = (...box: number[]) => void;

const EMPTY_BOX = { x: 0, y: 0, width: 0, height: 0 };
const PAGE = { url: 'about:blank', loading: false, title: '', canGoBack: false, canGoForward: false };

export function nativeViews(phone: Phone, interfaces: Interfaces['views']) {
  const roots = new Map<number, ViewNode[]>();
  /** The last size that each view was told, by the view's tag. */
  const knownSizes = new Map<number, string>();
  const fields = textFields(phone);
  let nextReport: NodeJS.Immediate | undefined;

  /** Tells each view its size when it changes. New web pages and PDFs count as loaded, and web pages post a message. */
  function reportLayouts() {
    const boxes = layOut(phone.views);
    for (const { tag, name, props, children, handle } of allViews(phone.views)) {
      const layout = boxes.get(tag) ?? EMPTY_BOX;
      const [size, before] = [`${layout.width} ${layout.height}`, knownSizes.get(tag)];
      knownSizes.set(tag, size);
      if (props.onLayout && size !== before) phone.sendEvent(handle, 'topLayout', { target: tag, layout });
      if (before) continue;
      if (props.role === 'alert')
        for (const { props: inner } of allViews(children)) phone.messages.add(inner.text ?? '');
      if (name === 'RNCWebView') {
        phone.sendEvent(handle, 'topLoadingFinish', { target: tag, ...PAGE });
        const data = JSON.stringify({ loaded: true });
        phone.sendEvent(handle, 'topMessage', { target: tag, ...PAGE, url: props.newSource?.uri, data });
      }
      if (name === 'RNPDFPdfView') phone.sendEvent(handle, 'topChange', { message: 'loadComplete|1|210|297' });
    }
  }

  function measure({ tag }: ViewNode, done: Measured) {
    const { x, y, width, height } = layOut(phone.views).get(tag) ?? EMPTY_BOX;
    done(x, y, width, height, x, y);
  }

  /** Returns a copy of the view with the new props, and checks their types. */
  function withProps(view: ViewNode, props: object | null): ViewNode {
    const types = Object.keys(props ?? {}).flatMap((name) => interfaces[view.name]?.[name] ?? []);
    for (const typeError of typeErrors({ ...props }, types))
      phone.fault(`${view.name}: ${typeError} (${placeOf(view)})`);
    return { ...view, props: { ...view.props, ...props } };
  }

  function create(view: ViewNode, props: object | null) {
    const created = withProps(view, props);
    const fault = unheard(created);
    if (fault) phone.fault(`${fault} (${placeOf(view)})`);
    return created;
  }

  function update(view: ViewNode, props: object | null) {
    const updated = withProps(view, props);
    const basis = basisOf(updated);
    if (basis !== 'auto' && basis !== basisOf(view))
      phone.fault(
        `phones ignore a changed \`flexBasis\`, and a new \`flex\` changes it, too: change the width, height or \`key\` instead (${placeOf(view)})`,
      );
    return updated;
  }

  return {
    createNode: (tag: number, name: string, _root: number, props: object | null, handle: Fiber) =>
      create({ tag, name, props: {}, children: [], handle }, props),
    cloneNodeWithNewProps: update,
    cloneNodeWithNewChildren: (view: ViewNode) => ({ ...view, children: [] }),
    cloneNodeWithNewChildrenAndProps: (view: ViewNode, props: object) => ({ ...update(view, props), children: [] }),
    createChildSet: () => [],
    appendChild(parent: ViewNode, child: ViewNode) {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set: ViewNode[], child: ViewNode) => void set.push(child),
    completeRoot(root: number, set: ViewNode[]) {
      phone.views = [...roots.set(root, set).values()].flat();
      phone.renderCount++;
      fields.onRender();
      clearImmediate(nextReport);
      nextReport = setImmediate(reportLayouts);
    },
    registerEventHandler(handle: Phone['sendEvent']) {
      phone.sendEvent = (...event) => phone.run(() => handle(...event));
    },
    measure,
    measureInWindow: measure,
    setNativeProps() {},
    dispatchCommand: fields.command,
    unstable_DefaultEventPriority: 0,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 2,
    unstable_IdleEventPriority: 3,
    unstable_getCurrentEventPriority: () => 0,
  };
}

/** The size from which a view grows or shrinks. With `flex: 1`, that is 0. */
const basisOf = ({ props: { flex, flexBasis } }: ViewNode) => flexBasis ?? (flex ? 0 : 'auto');

/** Describes what a browser tells a screen reader, but a phone doesn't. */
function unheard({ name, props }: ViewNode) {
  if (name.startsWith('RNSVG') && props['aria-label'])
    return 'phones ignore the `aria-label` of an `Svg`: put it on an `accessible` view around it';
  // Android leaves out a view that draws nothing itself.
  const mayBeLeftOut = name === 'RCTView' && props.collapsable !== false;
  if (props['aria-live'] || (props.accessibilityLiveRegion && mayBeLeftOut))
    return 'Android ignores this live region: set `accessibilityLiveRegion` on the `Text`';
  return undefined;
}

/** All views of a tree, from top to bottom. */
export function* allViews(views: ViewNode[]): Generator<ViewNode> {
  for (const view of views) {
    yield view;
    yield* allViews(view.children);
  }
}

/** The components that have drawn a view, the innermost first. */
export function componentsOf({ handle }: ViewNode) {
  const names: string[] = [];
  for (let fiber: Fiber | null = handle; fiber; fiber = fiber.return)
    if (typeof fiber.type === 'function') names.push(fiber.type.name);
  return names;
}

/** Where on a page a view stands, in words for the report. */
export const placeOf = (view: ViewNode) => [...new Set(componentsOf(view))].slice(0, 8).join(' in ');
