// Whether words can be read, and controls be pressed, on a small phone with large letters.
import { INSETS, WINDOW } from './answers.ts';
import { layOut, lettersOf, sizeOf } from './layout.ts';
import { drawnBy, placeOf, type ViewNode } from './views.ts';

/** Describes texts that are cut off and controls out of reach. A text too long even with normal letters may end in "…". */
export function outOfReach(shown: ViewNode[]) {
  const boxes = layOut(shown);
  return shown.flatMap((view) => lacksOf(view, false));

  function lacksOf(view: ViewNode, isScrolled: boolean): string[] {
    const { name, props, children } = view;
    const box = boxes.get(view.tag);
    if (!box?.width || !box.height) return [];
    if (name === 'RCTText') return lacksOfText(view, box).map((lack) => `${lack} (${placeOf(view)})`);
    const isPressed = props.onClick && !isScrolled && box.height < WINDOW.height / 2;
    const isLow = isPressed && box.y < WINDOW.height && box.y + box.height > WINDOW.height - INSETS.bottom;
    return [
      ...(isLow ? [`the system's bar at the bottom of the screen covers a control (${placeOf(view)})`] : []),
      ...children.flatMap((child) => lacksOf(child, isScrolled || name.includes('Scroll'))),
    ];
  }
}

function lacksOfText(view: ViewNode, { room, height }: { room: number; height: number }) {
  const { numberOfLines = 0, adjustsFontSizeToFit } = view.props;
  const most = numberOfLines || Infinity;
  const size = sizeOf(lettersOf(view), room, numberOfLines);
  const asDrawn = sizeOf(lettersOf(view, 1), room);
  if (adjustsFontSizeToFit || asDrawn.lines > most) return [];
  if (size.lines > most) return ['with large letters, the text needs more lines than `numberOfLines`'];
  if (size.height > height + 1)
    return ['with large letters, the text is cut off at the bottom: use `minHeight` instead of `height`'];
  if (size.lines > 1 && drawnBy(view).slice(0, 6).includes('Button'))
    return ['with large letters, the text of a button takes two lines: shorten it, or make the button wider'];
  return [];
}
