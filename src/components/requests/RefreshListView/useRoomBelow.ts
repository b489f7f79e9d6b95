import { useEffect, useEffectEvent, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** How long new rows may take to be measured, in ms. */
const MEASURING = 100;

/** How near the end of the rows may be, in heights of the list. */
const NEAR = 0.2;

/**
 * Goes on where the rows leave room below them, or end so near that nothing shows that there are more. A `FlatList` says
 * that its end is reached when it is scrolled there or changes its height: a few short rows on a long phone do neither.
 */
export function useRoomBelow(canGoOn: boolean, goOn: () => void) {
  const heights = useRef({ content: 0, window: 0 });
  const fill = useEffectEvent(() => {
    const { content, window } = heights.current;
    if (window > 0 && content < window * (1 + NEAR)) goOn(); // a hidden page has no height
  });
  useEffect(() => {
    if (!canGoOn) return;
    const measuring = setTimeout(() => fill(), MEASURING);
    return () => clearTimeout(measuring);
  }, [canGoOn]);

  return {
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      heights.current.window = nativeEvent.layout.height;
    },
    onContentSizeChange(_: number, height: number) {
      heights.current.content = height;
    },
  };
}
