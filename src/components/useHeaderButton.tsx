import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import { HeaderButton } from '../kit';
import { useAction } from './useAction';

type Look = { title: string; disabled?: boolean };

/** Puts a text button at the right of the screen's header. */
export function useHeaderButton(title: string, onPress: () => void, disabled = false) {
  const navigation = useNavigation();
  const press = useEffectEvent(onPress);

  // The title may count what is chosen. Setting the header anew with every tick would redraw the whole stack.
  const [look] = useState(() => createStore<Look>(() => ({ title, disabled })));
  useLayoutEffect(() => look.setState({ title, disabled }), [look, title, disabled]);
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <Button look={look} onPress={() => press()} /> });
  }, [navigation, look]);
}

/** The same for a picker. `confirm` closes it: a second tap would close its caller too. */
export function useConfirmButton(title: string, confirm: () => void) {
  const confirming = useAction(async () => {}, { close: confirm });
  useHeaderButton(title, () => void confirming.run());
}

function Button({ look, onPress }: { look: StoreApi<Look>; onPress: () => void }) {
  return <HeaderButton {...useStore(look)} onPress={onPress} />;
}
