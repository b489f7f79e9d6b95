// Whether words can be read, and controls be pressed, on a small phone that is set to large text.
import { INSETS, WINDOW } from './answers.ts';
import { layOut, lettersOf, sizeOf } from './layout.ts';
import { componentsOf, placeOf, type ViewNode } from './views.ts';

/** Describes texts that are cut off and controls out of reach. A text that is too long at any size may end in "…". */
export function outOfReach(shown: ViewNode[]) {
  const boxes = layOut(shown);
  return shown.flatMap((view) => faultsOf(view, false));

  function faultsOf(view: ViewNode, isScrolled: boolean): string[] {
    const { name, props, children } = view;
    const box = boxes.get(view.tag);
    if (!box?.width || !box.height) return [];
    if (name === 'RCTText') return faultsOfText(view, box).map((fault) => `${fault} (${placeOf(view)})`);
    const isPressed = props.onClick && !isScrolled && box.height < WINDOW.height / 2;
    const isLow = isPressed && box.y < WINDOW.height && box.y + box.height > WINDOW.height - INSETS.bottom;
    return [
      ...(isLow ? [`the system's bar at the bottom of the screen covers a control (${placeOf(view)})`] : []),
      ...children.flatMap((child) => faultsOf(child, isScrolled || name.includes('Scroll'))),
    ];
  }
}

function faultsOfText(view: ViewNode, { room, height }: { room: number; height: number }) {
  const { numberOfLines = 0, adjustsFontSizeToFit } = view.props;
  const maxLines = numberOfLines || Infinity;
  const size = sizeOf(lettersOf(view), room, numberOfLines);
  const normalSize = sizeOf(lettersOf(view, 1), room);
  if (adjustsFontSizeToFit || normalSize.lines > maxLines) return [];
  if (size.lines > maxLines) return ['on a phone set to large text, the text needs more lines than `numberOfLines`'];
  if (size.height > height + 1)
    return ['on a phone set to large text, the text is cut off at the bottom: use `minHeight` instead of `height`'];
  if (size.lines > 1 && componentsOf(view).slice(0, 6).includes('Button'))
    return ['on a phone set to large text, this button takes two lines: shorten its text, or make it wider'];
  return [];
}
