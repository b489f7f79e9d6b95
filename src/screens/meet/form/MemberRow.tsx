import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { hasAll, type TickStore, toggled } from '#/components/choosing/ticks';
import { Avatar, CheckMark, Pressable, Text } from '#/kit';
import { px } from '#/theme';
import type { Department, Member } from './departments';

/** A row of the list: a department's name, or some of its people. */
export type Row = { key: string; name?: string; members: Member[] };

const PEOPLE_PER_ROW = 4;

export const rowsOf = ({ id, name, members }: Department): Row[] => [
  { key: String(id), name, members },
  ...Array.from({ length: Math.ceil(members.length / PEOPLE_PER_ROW) }, (_, row) => ({
    key: `${id}/${row}`,
    members: members.slice(row * PEOPLE_PER_ROW, (row + 1) * PEOPLE_PER_ROW),
  })),
];

export const MemberRow = memo(function MemberRow({ row: { name, members }, ticks }: { row: Row; ticks: TickStore }) {
  if (name !== undefined) return <DepartmentLine name={name} members={members} ticks={ticks} />;
  return (
    <View style={styles.people}>
      {members.map((member) => (
        <Person key={member.id} member={member} ticks={ticks} />
      ))}
    </View>
  );
});

/** The name of a department; a tap ticks everybody who is shown below it. */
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
  department: { flexDirection: 'row', alignItems: 'center', height: px(48), paddingHorizontal: px(16), gap: px(12) },
  name: { flex: 1 },
  people: { flexDirection: 'row', paddingHorizontal: px(8) },
  person: { width: '25%', alignItems: 'center', gap: px(4), paddingVertical: px(8), paddingHorizontal: px(4) },
  dimmed: { opacity: 0.6 },
  mark: { position: 'absolute', right: -px(4), bottom: -px(2), borderRadius: px(9), backgroundColor: '#fff' },
});
