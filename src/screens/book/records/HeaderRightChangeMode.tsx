import { useNavigation } from '@react-navigation/native';
import { HeaderMenu } from '#/components/navigation/HeaderMenu';
import type { Navigation } from '#/components/navigation/routes';

const modes = {
  宝贝模式: 'RecordListByStudentScreen',
  图书模式: 'RecordListByBookScreen',
} as const;

type Mode = keyof typeof modes;

/** Changes between the two modes of the records, by children and by books. */
export function HeaderRightChangeMode({ mode }: { mode: Mode }) {
  const { navigate } = useNavigation<Navigation<'BookStack'>>();
  return (
    <HeaderMenu
      entries={Object.keys(modes)}
      chosen={mode}
      // False for the mode that is shown already: the menu stays open.
      onChoose={(chosen) => chosen !== mode && navigate(modes[chosen as Mode], undefined, { pop: true })}
    />
  );
}
