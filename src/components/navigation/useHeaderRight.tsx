import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';

/** Shows `part` at the right of the screen's header. `minWidth` is the room that it keeps beside a long title. */
export function useHeaderRight(part: ReactNode, minWidth = 48) {
  const navigation = useNavigation();
  // A store passes `part` to the header: new header options on each render would re-render the whole stack.
  const [store] = useState(() => createStore(() => ({ part })));
  useLayoutEffect(() => store.setState({ part }));
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <HeaderPart store={store} />, ...headerSides(minWidth) });
    return () => navigation.setOptions(noHeaderRight);
  }, [navigation, store, minWidth]);
}

/**
 * Both sides start with the same width, so that the title is centred. A long title takes room from the left side first.
 *
 * Workaround: they don't start with a `flexBasis`, because phones ignore a new one when a button appears. Use it when Yoga's
 * `computeFlexBasisForChild` no longer keeps the old one.
 */
const headerSides = (minWidth: number) => ({
  headerLeftContainerStyle: { minWidth: 48, flexBasis: 'auto', width: minWidth, flexShrink: 1000 } as const,
  headerRightContainerStyle: { minWidth, flexBasis: 'auto', width: minWidth } as const,
});

export const noHeaderRight = { headerRight: undefined, ...headerSides(48) };

const HeaderPart = ({ store }: { store: StoreApi<{ part: ReactNode }> }) => useStore(store, ({ part }) => part);
