import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';

/** Puts something at the right of the screen's header, as it is drawn now. `minWidth` is what a long title leaves it. */
export function useHeaderRight(part: ReactNode, minWidth = 48) {
  const navigation = useNavigation();
  // Setting the header anew whenever the page is drawn would redraw the whole stack.
  const [shown] = useState(() => createStore(() => ({ part })));
  useLayoutEffect(() => shown.setState({ part }));
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <Shown store={shown} />, ...headerSides(minWidth) });
    return () => navigation.setOptions(noHeaderRight);
  }, [navigation, shown, minWidth]);
}

/** Both begin alike, so that the title stands in the middle; a long one takes its room from the left first. */
const headerSides = (minWidth: number) => ({
  headerLeftContainerStyle: { minWidth: 48, flexBasis: minWidth, flexShrink: 1000 },
  headerRightContainerStyle: { minWidth, flexBasis: minWidth },
});

export const noHeaderRight = { headerRight: undefined, ...headerSides(48) };

const Shown = ({ store }: { store: StoreApi<{ part: ReactNode }> }) => useStore(store, ({ part }) => part);
