/*
 * Lists the staff with a tick box each, loaded page by page. Ticks are kept by the parent: a row
 * reports only its id through `onToggle`, and the new `ticks` come back as a prop.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { CheckRow } from '#/components/choosing/CheckRow';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { getStaffsList } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { FilterSection } from './FilterSection';
import type { FilterSelection } from './selection';

type Props = { ticks: FilterSelection['personnel']; onToggle: (id: Id) => void };

export function StaffSection({ ticks, onToggle }: Props) {
  const staff = useRequest(getStaffsList, []);
  // `ticks` is also passed as `extraData`, because ticking a row changes nothing in the request's
  // own data. An id without an entry counts as unticked.
  return (
    <FilterSection title="选择老师:" isList>
      <View style={{ height: px(400), flexShrink: 1 }}>
        <PagedList
          request={staff}
          extraData={ticks}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <StaffRow id={item.id} name={item.name} isChecked={ticks[item.id] === true} onToggle={onToggle} />
          )}
          emptyDataText="暂时没有相关数据"
        />
      </View>
    </FilterSection>
  );
}

/**
 * A row that skips a render keeps the `onToggle` of an earlier one. The parent's function
 * therefore has to work from the latest state, as the updater in `SelectFilter` does; one that
 * used the `ticks` of its own render would lose other ticks.
 */
type RowProps = { id: Id; name: string; isChecked: boolean; onToggle: (id: Id) => void };

/** Re-renders only if its own tick or name changes: `onToggle` is a new function each time. */
const StaffRow = memo(
  ({ id, name, isChecked, onToggle }: RowProps) => (
    <CheckRow title={name} isChecked={isChecked} onPress={() => onToggle(id)} />
  ),
  (before, after) => before.isChecked === after.isChecked && before.name === after.name,
);
