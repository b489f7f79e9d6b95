import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import { useAction } from '../../../components/useAction';
import { HeaderButton } from '../../../kit';

/** The button at the right of a picker's header. `confirm` closes the picker: a second tap would close its caller too. */
export function useConfirmButton(title: string, confirm: () => void) {
  const navigation = useNavigation();
  const confirming = useAction(async () => {}, { close: confirm });
  const press = useEffectEvent(() => void confirming.run());

  // The title may count what is chosen. Setting the header anew with every tick would redraw the whole stack.
  const [current] = useState(() => createStore(() => title));
  useLayoutEffect(() => current.setState(title, true), [current, title]);
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <ConfirmButton title={current} onPress={() => press()} /> });
  }, [navigation, current]);
}

function ConfirmButton({ title, onPress }: { title: StoreApi<string>; onPress: () => void }) {
  return <HeaderButton title={useStore(title)} onPress={onPress} />;
}
