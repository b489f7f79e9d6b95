import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';

/** In ms. The list takes `WAY` to scroll to a chosen subject, or longer, until no scroll event comes for `PAUSE`. */
const WAY = 500;
const PAUSE = 100;

/** Keeps a list of topics and the bar with their subjects in sync. `subjects` contains the subject of each row. */
export function useSubjects(subjects: readonly string[]) {
  const list = useRef<ScrollViewInstance>(null);
  const tops = useRef<number[]>([]);
  const arrival = useRef(0);
  const first = useRef(0); // the row that stands at the top
  const [current, setCurrent] = useState(subjects[0]);

  return {
    list,
    current,
    choose(subject: string) {
      setCurrent(subject);
      arrival.current = performance.now() + WAY;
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
      if (now < arrival.current) arrival.current = Math.max(arrival.current, now + PAUSE);
      // The last subjects may not reach the top: the chosen one stays selected until the user scrolls to another row.
      else if (row !== first.current) setCurrent(subjects[row]);
      first.current = row;
    },
  };
}
