import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect } from 'react';
import { useAction } from '../../../components/useAction';
import { HeaderButton } from '../../../kit';

/** The button at the right of a picker's header. `confirm` closes the picker: a second tap would close its caller too. */
export function useConfirmButton(title: string, confirm: () => void) {
  const navigation = useNavigation();
  const confirming = useAction(async () => {}, { close: confirm });
  const press = useEffectEvent(() => void confirming.run());

  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <HeaderButton title={title} onPress={() => press()} /> });
  }, [navigation, title]);
}
