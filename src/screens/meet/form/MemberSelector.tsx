import { useMemo, useState } from 'react';
import { type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { createTicks, type TickStore } from '#/components/choosing/ticks';
import { useSearchText } from '#/components/controls/useSearchText';
import { Loaded } from '#/components/requests/Loaded';
import { type RequestState, useRequest } from '#/components/requests/useRequest';
import { Empty, FlatList, SearchBar, Sheet, SheetHeader, sheets } from '#/kit';
import type { Participant } from '#/screens/meet/requests/meetings';
import { type DepartmentNode, getTeacherDepartments } from '#/services/requests/school';
import { deviceHeight, px } from '#/theme';
import { departmentsOf, search } from './departments';
import { MemberRow, type Row, rowsOf } from './MemberRow';

type Props = {
  sheetId: string;
  /** Who is ticked when it opens. */
  defaultSelectedMembers: readonly Participant[];
  onConfirm: (members: Participant[]) => void;
};

/** A sheet that chooses colleagues one by one, or whole departments. */
export function MemberSelector({ sheetId, ...choice }: Props) {
  const school = useRequest(getTeacherDepartments, [{ fetchChild: 1 }]);
  return (
    <Sheet id={sheetId} resetsOnOpen>
      <View style={styles.sheet}>
        <Choice {...choice} school={school} onClose={() => sheets.hide(sheetId)} />
      </View>
    </Sheet>
  );
}

type ChoiceProps = Omit<Props, 'sheetId'> & { school: RequestState<DepartmentNode>; onClose: () => void };

function Choice({ school, defaultSelectedMembers, onConfirm, onClose }: ChoiceProps) {
  const departments = useMemo(() => departmentsOf(school.data ?? {}), [school.data]);
  // Kept from the first render: the form may change while the sheet is open, for example when an upload ends.
  const [initialMembers] = useState(defaultSelectedMembers);
  const [ticks] = useState(() => createTicks(initialMembers.map(({ userId }) => String(userId))));
  const { text, keyword, type, submit } = useSearchText(0);
  const rows = useMemo(() => search(departments, keyword).flatMap(rowsOf), [departments, keyword]);

  const confirm = () => {
    const colleagues = departments.flatMap(({ members }) =>
      members.map(({ id, name, avatar }) => ({ userId: id, name, avatar })),
    );
    const peopleById = new Map([...initialMembers, ...colleagues].map((person) => [String(person.userId), person]));
    onConfirm([...ticks.getState().ids].flatMap((id) => peopleById.get(String(id)) ?? []));
    onClose();
  };
  return (
    <>
      <Head ticks={ticks} onCancel={onClose} onConfirm={confirm} />
      <SearchBar value={text} onChangeText={type} onSearch={submit} placeholder="搜索成员" style={styles.search} />
      <Loaded request={school}>
        {() => (
          <FlatList
            data={rows}
            extraData={ticks}
            keyExtractor={({ key }) => key}
            renderItem={({ item }: ListRenderItemInfo<Row>) => <MemberRow row={item} ticks={ticks} />}
            ListEmptyComponent={<Empty />}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.list}
          />
        )}
      </Loaded>
    </>
  );
}

type HeadProps = { ticks: TickStore; onCancel: () => void; onConfirm: () => void };

function Head({ ticks, ...handlers }: HeadProps) {
  const count = useStore(ticks, ({ ids }) => ids.size);
  return <SheetHeader title="邀请参会人员" confirmText={count > 0 ? `确定(${count})` : '确定'} {...handlers} />;
}

const styles = StyleSheet.create({
  sheet: { height: deviceHeight * 0.8, flexShrink: 1 }, // shrinks to fit above the keyboard
  search: { marginHorizontal: px(16) },
  list: { flexGrow: 1, paddingBottom: px(24) },
});
