import { type RefObject, useEffect } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** Lets a mouse drag a wheel as a finger does. A browser only lets it use the scroll bar. */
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
        // A click after a drag must not choose the row under the mouse.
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
