import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';

/** In ms: so long the list is on its way to a chosen subject, and longer while it moves without a pause. */
const WAY = 500;
const PAUSE = 100;

/** A list of topics and the bar of their subjects follow each other. `subjects` names that of each row. */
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
    /** For each row, which has to stand directly in the list. */
    onLayout: (row: number) => (event: LayoutChangeEvent) => {
      tops.current[row] = event.nativeEvent.layout.y;
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const offset = nativeEvent.contentOffset.y + 1;
      const row = Math.max(tops.current.filter((top) => top <= offset).length - 1, 0);
      const now = performance.now();
      if (now < arrival.current) arrival.current = Math.max(arrival.current, now + PAUSE);
      // The last subjects may not reach the top: one that was chosen stays until the list has moved on.
      else if (row !== first.current) setCurrent(subjects[row]);
      first.current = row;
    },
  };
}
