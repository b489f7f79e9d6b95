import { memo, useMemo, useState } from 'react';
import { FlatList, type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { createTicks, hasAll, type TickStore, toggled } from '#/components/choosing/ticks';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Avatar, CheckMark, Empty, Pressable, SearchBar, Sheet, SheetHeader, sheets, Text } from '#/kit';
import type { Participant } from '#/screens/meet/requests/meetings';
import { getTeacherDepartments } from '#/services/requests/contacts';
import { deviceHeight, px } from '#/theme';
import { type Department, departmentsOf, type Member, search } from './departments';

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
    <Sheet id={sheetId} startsAnew>
      <View style={styles.sheet}>
        <Loaded request={school}>
          {(root) => <Choice {...choice} departments={departmentsOf(root)} onClose={() => sheets.hide(sheetId)} />}
        </Loaded>
      </View>
    </Sheet>
  );
}

type ChoiceProps = Omit<Props, 'sheetId'> & { departments: Department[]; onClose: () => void };

function Choice({ departments, defaultSelectedMembers, onConfirm, onClose }: ChoiceProps) {
  // Taken once: the form may change while the sheet is open, as when an upload ends.
  const [before] = useState(defaultSelectedMembers);
  const [ticks] = useState(() => createTicks(before.map(({ userId }) => String(userId))));
  const [text, setText] = useState('');
  const rows = useMemo(() => search(departments, text).flatMap(rowsOf), [departments, text]);

  const confirm = () => {
    const colleagues = departments.flatMap(({ members }) =>
      members.map(({ id, name, avatar }) => ({ userId: id, name, avatar })),
    );
    const known = new Map([...before, ...colleagues].map((person) => [String(person.userId), person]));
    onConfirm([...ticks.getState().ids].flatMap((id) => known.get(String(id)) ?? []));
    onClose();
  };
  return (
    <>
      <Head ticks={ticks} onCancel={onClose} onConfirm={confirm} />
      <SearchBar value={text} onChangeText={setText} placeholder="搜索成员" style={styles.search} />
      <FlatList
        data={rows}
        extraData={ticks}
        keyExtractor={({ key }) => key}
        renderItem={({ item }: ListRenderItemInfo<Row>) => <Line row={item} ticks={ticks} />}
        ListEmptyComponent={<Empty />}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      />
    </>
  );
}

type HeadProps = { ticks: TickStore; onCancel: () => void; onConfirm: () => void };

function Head({ ticks, ...answers }: HeadProps) {
  const count = useStore(ticks, ({ ids }) => ids.size);
  return <SheetHeader title="邀请参会人员" confirmText={count > 0 ? `确定(${count})` : '确定'} {...answers} />;
}

/** A department's name, or some of its people side by side. */
type Row = { key: string; name?: string; members: Member[] };

const IN_A_ROW = 4;

const rowsOf = ({ id, name, members }: Department): Row[] => [
  { key: String(id), name, members },
  ...Array.from({ length: Math.ceil(members.length / IN_A_ROW) }, (_, row) => ({
    key: `${id}/${row}`,
    members: members.slice(row * IN_A_ROW, (row + 1) * IN_A_ROW),
  })),
];

const Line = memo(function Line({ row: { name, members }, ticks }: { row: Row; ticks: TickStore }) {
  if (name !== undefined) return <DepartmentLine name={name} members={members} ticks={ticks} />;
  return (
    <View style={styles.people}>
      {members.map((member) => (
        <Person key={member.id} member={member} ticks={ticks} />
      ))}
    </View>
  );
});

/** Ticks all who are shown under it. */
function DepartmentLine({ name, members, ticks }: { name: string; members: Member[]; ticks: TickStore }) {
  const ids = members.map(({ id }) => String(id));
  const isChecked = useStore(ticks, (now) => hasAll(now.ids, ids));
  return (
    <Pressable
      role="checkbox"
      aria-label={name}
      aria-checked={isChecked}
      onPress={() => ticks.setState((now) => ({ ids: toggled(now.ids, ids) }))}
      style={styles.department}
    >
      <Text variant="h2" numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <CheckMark isChecked={isChecked} size={px(20)} />
    </Pressable>
  );
}

function Person({ member: { id, name, avatar }, ticks }: { member: Member; ticks: TickStore }) {
  const isChecked = useStore(ticks, ({ ids }) => ids.has(String(id)));
  return (
    <Pressable
      role="checkbox"
      aria-label={name}
      aria-checked={isChecked}
      onPress={() => ticks.setState(({ ids }) => ({ ids: toggled(ids, [String(id)]) }))}
      style={styles.person}
    >
      <View>
        <View style={isChecked && styles.dimmed}>
          <Avatar uri={avatar} />
        </View>
        {isChecked && (
          <View style={styles.mark}>
            <CheckMark isChecked size={px(18)} />
          </View>
        )}
      </View>
      <Text variant="p3" numberOfLines={1}>
        {name}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  sheet: { height: deviceHeight * 0.8, flexShrink: 1 }, // above the keyboard there is less room
  search: { marginHorizontal: px(16) },
  list: { flexGrow: 1, paddingBottom: px(24) },
  department: { flexDirection: 'row', alignItems: 'center', height: px(48), paddingHorizontal: px(16), gap: px(12) },
  name: { flex: 1 },
  people: { flexDirection: 'row', paddingHorizontal: px(8) },
  person: { width: '25%', alignItems: 'center', gap: px(4), paddingVertical: px(8), paddingHorizontal: px(4) },
  dimmed: { opacity: 0.6 },
  mark: { position: 'absolute', right: -px(4), bottom: -px(2), borderRadius: px(9), backgroundColor: '#fff' },
});
