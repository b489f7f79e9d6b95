import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { HeaderMenu } from '#/components/navigation/HeaderMenu';
import type { Navigation } from '#/components/navigation/routes';
import { isStaff, userStore } from '#/store/userStore';

/** 1: by children, 2: by books. */
type Mode = 1 | 2;

const modes = [
  { viewType: 1, name: '宝贝模式', screen: 'RecordListByStudentScreen' },
  { viewType: 2, name: '图书模式', screen: 'RecordListByBookScreen' },
] as const;

/** Lets staff change between the two modes of the records, in the header. */
export function useModeButton(viewType: Mode) {
  const navigation = useNavigation();
  const hasModes = userStore(isStaff);
  useLayoutEffect(() => {
    if (!hasModes) return;
    navigation.setOptions({
      headerRight: () => <HeaderRightChangeMode viewType={viewType} />,
      headerRightContainerStyle: { minWidth: 100 },
    });
  }, [navigation, hasModes, viewType]);
}

function HeaderRightChangeMode({ viewType }: { viewType: Mode }) {
  const { navigate } = useNavigation<Navigation<'BookStack'>>();
  const current = modes.find((mode) => mode.viewType === viewType);
  const open = (name: string) => {
    const mode = modes.find((one) => one.name === name);
    if (mode && mode !== current) navigate(mode.screen, undefined, { pop: true });
  };
  return <HeaderMenu entries={modes.map(({ name }) => name)} chosen={current?.name ?? ''} onChoose={open} />;
}
