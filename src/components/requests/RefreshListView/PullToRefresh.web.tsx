import { type ComponentRef, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { type RefreshControlProps, StyleSheet, View } from 'react-native';
import { Spinner } from '#/kit';

/** How far a finger or the wheel has to move to refresh, in px. */
const ENOUGH = 60;
/** How far a finger may move in a tap, in px. */
const SLOP = 10;

/**
 * Pull to refresh for browsers, which have none. The user drags down with a finger or the mouse, or turns the wheel up, while
 * the scroll view in `children` is at its top.
 */
export function PullToRefresh({ refreshing, onRefresh, children }: RefreshControlProps) {
  const frame = useRef<ComponentRef<typeof View>>(null);
  const [pulled, setPulled] = useState(0);
  const refresh = useEffectEvent(() => {
    if (!refreshing) onRefresh?.();
  });

  useEffect(() => {
    const listening = new AbortController();
    listenForPulls(frame.current as unknown as HTMLElement, listening.signal, setPulled, () => refresh());
    return () => listening.abort();
  }, []);

  const distance = refreshing ? ENOUGH : pulled;
  return (
    // `contents`: the scroll view's layout is as if this view weren't there.
    <View ref={frame} style={{ display: 'contents' }}>
      {children}
      {distance > 0 && <Indicator distance={Math.min(distance, ENOUGH)} />}
    </View>
  );
}

/** The spinner that moves down over the scroll view, which is the element before it. */
function Indicator({ distance }: { distance: number }) {
  const view = useRef<ComponentRef<typeof View>>(null);
  useLayoutEffect(() => {
    const { style, previousElementSibling } = view.current as unknown as HTMLElement;
    const { offsetTop, offsetLeft, offsetWidth } = previousElementSibling as HTMLElement;
    style.top = `${offsetTop}px`;
    style.left = `${offsetLeft + offsetWidth / 2}px`;
  }, []);
  return (
    <View
      ref={view}
      style={[styles.indicator, { opacity: distance / ENOUGH, transform: [{ translateY: distance - 40 }] }]}
    >
      <Spinner />
    </View>
  );
}

/** Listens for drags and the wheel: calls `show` with the distance of a drag, and `refresh` when either has gone far enough. */
function listenForPulls(
  frame: HTMLElement,
  signal: AbortSignal,
  show: (distance: number) => void,
  refresh: () => void,
) {
  type Point = { clientX: number; clientY: number };
  let start: Point | undefined;
  let distance = 0;
  const isAtTop = () => (frame.firstElementChild?.scrollTop ?? 0) <= 0;

  const begin = (point?: Point) => {
    start = isAtTop() ? point : undefined;
    distance = 0;
  };
  const move = (point?: Point) => {
    if (!start || !point) return;
    const down = point.clientY - start.clientY;
    const sideways = Math.abs(point.clientX - start.clientX);
    if (distance === 0 && (down < -SLOP || sideways > Math.max(down, SLOP))) {
      start = undefined;
      return;
    }
    distance = Math.max(down - SLOP, 0);
    show(distance);
  };
  const cancel = () => {
    start = undefined;
    show(0);
  };
  const end = () => {
    if (start && distance >= ENOUGH) refresh();
    cancel();
  };

  frame.addEventListener('touchstart', (event) => begin(event.touches[0]), { signal, passive: true });
  frame.addEventListener('touchmove', (event) => move(event.touches[0]), { signal, passive: true });
  frame.addEventListener('touchend', end, { signal });
  frame.addEventListener('touchcancel', cancel, { signal });
  frame.addEventListener('mousedown', begin, { signal });
  window.addEventListener('mousemove', move, { signal });
  window.addEventListener('mouseup', end, { signal });
  // After a drag, releasing the mouse over the row where it began would count as a click on that row.
  frame.addEventListener('click', (event) => distance > 0 && event.stopPropagation(), { signal, capture: true });

  let turned = 0;
  let lastTurn = 0;
  let isPull = false;
  frame.addEventListener(
    'wheel',
    ({ deltaY, timeStamp }) => {
      // The wheel goes on turning for a moment after it has scrolled to the top: only the next turn counts.
      if (timeStamp - lastTurn > 200) {
        turned = 0;
        isPull = isAtTop();
      }
      lastTurn = timeStamp;
      turned -= deltaY;
      if (!isPull || turned < ENOUGH) return;
      isPull = false;
      refresh();
    },
    { signal, passive: true },
  );
}

const styles = StyleSheet.create({
  indicator: {
    position: 'absolute',
    width: 40,
    height: 40,
    marginLeft: -20,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
    boxShadow: '0 1px 5px rgba(0,0,0,.25)',
    pointerEvents: 'none',
  },
});
