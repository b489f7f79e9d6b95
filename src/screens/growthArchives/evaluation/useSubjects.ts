import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';

/** Until then, in ms, the list is on its way to the subject that was chosen. */
const WAY = 500;

/** A list of topics and the bar of their subjects follow each other. `subjects` names that of each row. */
export function useSubjects(subjects: readonly string[]) {
  const list = useRef<ScrollViewInstance>(null);
  const tops = useRef<number[]>([]);
  const arrival = useRef(0);
  const [current, setCurrent] = useState(subjects[0]);

  return {
    list,
    current,
    choose(subject: string) {
      setCurrent(subject);
      arrival.current = Date.now() + WAY;
      list.current?.scrollTo({ y: tops.current[subjects.indexOf(subject)] ?? 0 });
    },
    /** For each row, which has to stand directly in the list. */
    onLayout: (row: number) => (event: LayoutChangeEvent) => {
      tops.current[row] = event.nativeEvent.layout.y;
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      if (Date.now() < arrival.current) return;
      const offset = nativeEvent.contentOffset.y + 1;
      const first = tops.current.filter((top) => top <= offset).length - 1;
      setCurrent(subjects[Math.max(first, 0)]);
    },
  };
}
