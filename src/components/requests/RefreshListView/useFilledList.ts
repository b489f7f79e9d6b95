import { useEffect, useEffectEvent, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** How long new rows may take to be measured, in ms. */
const MEASURING = 100;

/** More rows load if the list could be scrolled by less than this, in heights of the list. */
const MIN_SCROLL = 0.2;

/**
 * Loads the next page if the rows don't fill the list, or barely do, so that nobody sees that there are more. A `FlatList`
 * calls `onEndReached` only after scrolling or a change of its height: a few short rows on a long phone cause neither.
 */
export function useFilledList(canLoadNext: boolean, loadNext: () => void) {
  const heights = useRef({ content: 0, window: 0 });
  const fill = useEffectEvent(() => {
    const { content, window } = heights.current;
    if (window > 0 && content < window * (1 + MIN_SCROLL)) loadNext(); // a hidden page has no height
  });
  useEffect(() => {
    if (!canLoadNext) return;
    const timer = setTimeout(() => fill(), MEASURING);
    return () => clearTimeout(timer);
  }, [canLoadNext]);

  return {
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      heights.current.window = nativeEvent.layout.height;
    },
    onContentSizeChange(_: number, height: number) {
      heights.current.content = height;
    },
  };
}
