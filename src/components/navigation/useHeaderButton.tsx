import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, useEffectEvent, useLayoutEffect, useState } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import { HeaderButton } from '#/kit';
import { useHandOver } from './useHandOver';

type Look = Pick<ComponentProps<typeof HeaderButton>, 'disabled' | 'icon'>;

/** Puts a button at the right of the screen's header; without a title there is none. */
export function useHeaderButton(title: string | undefined, onPress: () => void, { disabled, icon }: Look = {}) {
  const navigation = useNavigation();
  const press = useEffectEvent(onPress);

  // The title may count what is chosen. Setting the header anew with every tick would redraw the whole stack.
  const [look] = useState(() => createStore<Look & { title?: string }>(() => ({ title, disabled, icon })));
  useLayoutEffect(() => look.setState({ title, disabled, icon }), [look, title, disabled, icon]);
  const minWidth = icon ? 48 : 100; // what a long title leaves it
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => <Button look={look} onPress={() => press()} />,
      headerRightContainerStyle: { minWidth },
    });
    return () => navigation.setOptions(noHeaderButton);
  }, [navigation, look, minWidth]);
}

/** As wide as the way back at the left, so that a long title stands in the middle. */
export const noHeaderButton = { headerRight: undefined, headerRightContainerStyle: { minWidth: 48 } };

/** The same for a picker: it hands over what is chosen, and closes. */
export function useConfirmButton(title: string, receive: () => void, look?: Look) {
  const handOver = useHandOver(receive);
  useHeaderButton(title, () => void handOver.run(), look);
}

function Button({ look, onPress }: { look: StoreApi<Look & { title?: string }>; onPress: () => void }) {
  const { title, ...rest } = useStore(look);
  return title && <HeaderButton {...rest} title={title} onPress={onPress} />;
}
