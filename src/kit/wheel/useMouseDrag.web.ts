import { type RefObject, useEffect } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** Lets a mouse turn a wheel as a finger does, which a browser leaves to its scroll bar. */
export function useMouseDrag(list: RefObject<ScrollViewInstance | null>) {
  useEffect(() => {
    const element = list.current?.getScrollableNode() as unknown as HTMLElement;

    const press = ({ pointerType, clientY: from }: PointerEvent) => {
      if (pointerType !== 'mouse') return;
      const start = element.scrollTop;
      let isDrag = false;
      const move = ({ clientY: to }: PointerEvent) => {
        isDrag ||= Math.abs(to - from) > 4;
        if (!isDrag) return;
        element.style.scrollSnapType = 'none';
        element.scrollTop = start + from - to;
      };
      const release = () => {
        removeEventListener('pointermove', move);
        element.style.scrollSnapType = '';
        if (!isDrag) return;
        // The row under the mouse was dragged, not chosen.
        element.addEventListener('click', stop, true);
        setTimeout(() => element.removeEventListener('click', stop, true));
      };
      addEventListener('pointermove', move);
      addEventListener('pointerup', release, { once: true });
    };

    element.addEventListener('pointerdown', press);
    return () => element.removeEventListener('pointerdown', press);
  }, [list]);
}

const stop = (event: Event) => event.stopPropagation();
