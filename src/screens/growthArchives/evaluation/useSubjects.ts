import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';

/** In ms. Scrolling to a chosen subject takes `SCROLL_TIME`, or longer: until no scroll event comes for `EVENT_GAP`. */
const SCROLL_TIME = 500;
const EVENT_GAP = 100;

/** Keeps a list of topics and the bar with their subjects in sync. `subjects` contains the subject of each row. */
export function useSubjects(subjects: readonly string[]) {
  const list = useRef<ScrollViewInstance>(null);
  const tops = useRef<number[]>([]);
  const scrollEnd = useRef(0);
  const topRow = useRef(0);
  const [current, setCurrent] = useState(subjects[0]);

  return {
    list,
    current,
    choose(subject: string) {
      setCurrent(subject);
      scrollEnd.current = performance.now() + SCROLL_TIME;
      list.current?.scrollTo({ y: tops.current[subjects.indexOf(subject)] ?? 0 });
    },
    /** For each row, which has to be a direct child of the list. */
    onLayout: (row: number) => (event: LayoutChangeEvent) => {
      tops.current[row] = event.nativeEvent.layout.y;
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const offset = nativeEvent.contentOffset.y + 1;
      const row = Math.max(tops.current.filter((top) => top <= offset).length - 1, 0);
      const now = performance.now();
      if (now < scrollEnd.current) scrollEnd.current = Math.max(scrollEnd.current, now + EVENT_GAP);
      // The last subjects may not reach the top: the chosen one stays selected until the user scrolls to another row.
      else if (row !== topRow.current) setCurrent(subjects[row]);
      topRow.current = row;
    },
  };
}
