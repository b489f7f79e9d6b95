import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import type { Navigation } from '#/components/navigation/routes';
import { PeopleHead } from '#/components/school/PeopleHead';
import type { ActivationCount } from '#/services/requests/school';

type Props = Pick<ComponentProps<typeof PeopleHead>, 'title' | 'colors' | 'children'> & {
  /** Undefined until it has loaded. */
  count?: ActivationCount;
  /** Whom the search finds: 1 children, 2 staff. */
  searchType: 1 | 2;
};

/** The top of a list of staff or children: how many of them use the app, and the search button. */
export function RosterHead({ count, searchType, ...head }: Props) {
  const navigation = useNavigation<Navigation<'ContactStack'>>();
  return (
    <PeopleHead
      {...head}
      done={['已激活', count?.activatedCount]}
      missing={['未激活', count?.unactivateCount]}
      search="搜索联系人"
      onSearch={() => navigation.navigate('SearchScreen', { type: searchType })}
    />
  );
}
