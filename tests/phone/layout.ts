// Lays the native views out as a phone does, with Yoga, React Native's own layout engine. No font is used: a Chinese character
// is as wide as it is high, any other letter a little more than half as wide.
import Yoga, { type Node } from 'yoga-layout';
import { INSETS, WINDOW } from './answers.ts';
import type { ViewNode } from './views.ts';

/** Place and size in the window, without transforms. */
export type Box = { x: number; y: number; width: number; height: number };
/** `room`: the width inside the view's padding. */
type PaddedBox = Box & { room: number };

const config = Yoga.Config.create();
config.setErrata(Yoga.ERRATA_ALL); // as React Native does

/** Returns the box of each view, by the view's tag. */
export function layOut(views: ViewNode[]) {
  const boxes = new Map<number, PaddedBox>();
  const root = Yoga.Node.create(config);
  for (const [place, view] of views.entries()) root.insertChild(nodeOf(view), place);
  root.calculateLayout(WINDOW.width, WINDOW.height);
  read(views, root, 0, 0);
  root.freeRecursive();
  return boxes;

  function read(children: ViewNode[], parent: Node, left: number, top: number) {
    for (let place = 0; place < parent.getChildCount(); place++) {
      const [view, node] = [children[place] as ViewNode, parent.getChild(place)];
      const { width, height, ...at } = node.getComputedLayout();
      const [x, y] = [left + at.left, top + at.top];
      const room = width - node.getComputedPadding(Yoga.EDGE_LEFT) - node.getComputedPadding(Yoga.EDGE_RIGHT);
      boxes.set(view.tag, { x, y, width, height, room });
      read(view.children, node, x, y);
    }
  }
}

function nodeOf(view: ViewNode, parent?: ViewNode): Node {
  const node = Yoga.Node.create(config);
  for (const { value, set } of stylesOf(view, parent)) set(node, value as never);
  if (isText(view)) {
    const letters = lettersOf(view);
    node.setMeasureFunc((width, mode) =>
      sizeOf(letters, mode === Yoga.MEASURE_MODE_UNDEFINED ? Infinity : width, view.props.numberOfLines),
    );
  } else for (const [place, child] of childrenOf(view).entries()) node.insertChild(nodeOf(child, view), place);
  return node;
}

export const isText = ({ name }: ViewNode) => name === 'RCTText' || name.includes('TextInput');
/** The children to lay out. An SVG view draws its children itself. */
export const childrenOf = ({ name, children }: ViewNode) => (name.startsWith('RNSVG') ? [] : children);

/** The styles of a view that decide its size and place. */
export function stylesOf({ props }: ViewNode, parent?: ViewNode) {
  const styleProps: Record<string, unknown> = { ...props };
  // A `SafeAreaView` adds the phone's insets at these edges.
  if (props.edges?.top === 'additive') styleProps.paddingTop = INSETS.top;
  if (props.edges?.bottom === 'additive') styleProps.paddingBottom = INSETS.bottom;
  if (styleProps.flex === 0) delete styleProps.flex; // does nothing on a phone, but has an effect in a browser
  // Native code lets these fill their parent.
  if (!parent || /ViewPager|ScreenContainer/.test(parent.name))
    Object.assign(styleProps, { position: 'absolute', inset: 0 });
  return styles.flatMap((style) => {
    const value = styleProps[style.name];
    return typeof value === 'number' || typeof value === 'string' ? [{ ...style, value }] : [];
  });
}

type Setter = (node: Node, value: never) => void;
/** `flex-start` is `Yoga.ALIGN_FLEX_START`. */
const word = (kind: string, name: string) =>
  Yoga[`${kind}_${name.replace('nowrap', 'no-wrap').replaceAll('-', '_').toUpperCase()}` as 'ALIGN_AUTO'] as never;

const setters: Record<string, Setter> = {
  flexDirection: (node, value) => node.setFlexDirection(word('FLEX_DIRECTION', value)),
  flexWrap: (node, value) => node.setFlexWrap(word('WRAP', value)),
  justifyContent: (node, value) => node.setJustifyContent(word('JUSTIFY', value)),
  alignItems: (node, value) => node.setAlignItems(word('ALIGN', value)),
  alignSelf: (node, value) => node.setAlignSelf(word('ALIGN', value)),
  alignContent: (node, value) => node.setAlignContent(word('ALIGN', value)),
  position: (node, value) => node.setPositionType(word('POSITION_TYPE', value)),
  overflow: (node, value) => node.setOverflow(word('OVERFLOW', value)),
  display: (node, value) => node.setDisplay(word('DISPLAY', value)),
  flex: (node, value) => node.setFlex(value),
  flexGrow: (node, value) => node.setFlexGrow(value),
  flexShrink: (node, value) => node.setFlexShrink(value),
  flexBasis: (node, value) => node.setFlexBasis(value),
  width: (node, value) => node.setWidth(value),
  height: (node, value) => node.setHeight(value),
  minWidth: (node, value) => node.setMinWidth(value),
  minHeight: (node, value) => node.setMinHeight(value),
  maxWidth: (node, value) => node.setMaxWidth(value),
  maxHeight: (node, value) => node.setMaxHeight(value),
  aspectRatio: (node, value) => node.setAspectRatio(value),
  gap: (node, value) => node.setGap(Yoga.GUTTER_ALL, value),
  rowGap: (node, value) => node.setGap(Yoga.GUTTER_ROW, value),
  columnGap: (node, value) => node.setGap(Yoga.GUTTER_COLUMN, value),
};

/** Maps the sides in style names to CSS. There the last declaration wins, so single sides come last. */
const sides = {
  '': '',
  Vertical: '-block',
  Horizontal: '-inline',
  Start: '-inline-start',
  End: '-inline-end',
  Left: '-inline-start',
  Right: '-inline-end',
  Top: '-block-start',
  Bottom: '-block-end',
};

type Style = { name: string; css: string; set: Setter };
const styles: Style[] = [
  ...Object.entries(setters).map(([name, set]) => {
    const css = name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
    return { name, css, set };
  }),
  ...Object.entries(sides).flatMap(([side, css]): Style[] => {
    const edge = word('EDGE', side || 'all');
    return [
      { name: `margin${side}`, css: `margin${css}`, set: (node, value) => node.setMargin(edge, value) },
      { name: `padding${side}`, css: `padding${css}`, set: (node, value) => node.setPadding(edge, value) },
      // A browser rounds a border's width down to whole points.
      {
        name: `border${side}Width`,
        css: `border${css}-width`,
        set: (node, value) => node.setBorder(edge, Math.floor(value)),
      },
      { name: side.toLowerCase() || 'inset', css: `inset${css}`, set: (node, value) => node.setPosition(edge, value) },
    ];
  }),
];

type Letter = { width: number; height: number; isBreak?: boolean };

/** Returns the size of each letter. `fontScale` is the scale of the letters, by default the one that the phone's user has set. */
export function lettersOf(
  view: ViewNode,
  fontScale = fontScaleOf(view),
  from = { fontSize: 14, lineHeight: 0 },
): Letter[] {
  const { text = '', fontSize = from.fontSize, lineHeight = from.lineHeight } = view.props;
  const height = Math.round((lineHeight || fontSize * 1.4) * fontScale);
  if (view.name.includes('TextInput')) return [{ width: 0, height }];
  if (view.name !== 'RCTRawText')
    return view.children.flatMap((child) => lettersOf(child, fontScale, { fontSize, lineHeight }));
  return Array.from(text, (letter) => {
    if (letter === '\n') return { width: 0, height: 0, isBreak: true };
    return { width: Math.round(fontSize * fontScale * (/[\u2e80-\uffef]/.test(letter) ? 1 : 0.55)), height };
  });
}

const fontScaleOf = ({ props: { allowFontScaling = true, maxFontSizeMultiplier = Infinity } }: ViewNode) =>
  allowFontScaling ? Math.min(WINDOW.fontScale, maxFontSizeMultiplier) : 1;

export function sizeOf(letters: Letter[], room: number, mostLines = 0) {
  let line = { width: 0, height: 0 };
  const lines = [line];
  for (const { width, height, isBreak } of letters) {
    const isFull = line.width > 0 && line.width + width > room;
    if (isFull) line.width = room; // a text that wraps takes the full width
    if (isFull || isBreak) {
      line = { width: 0, height: 0 };
      lines.push(line);
    }
    line.width += width;
    line.height = Math.max(line.height, height);
  }
  return {
    lines: lines.length,
    width: Math.min(room, Math.max(...lines.map(({ width }) => width))),
    height: lines.slice(0, mostLines || undefined).reduce((sum, { height }) => sum + height, 0),
  };
}
