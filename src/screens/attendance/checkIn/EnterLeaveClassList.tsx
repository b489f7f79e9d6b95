/*
 * Classes and the children of expanded classes are flattened into one array of rows for a single
 * list. The parent owns the ids of the expanded classes: a tap on a class reports a new array of
 * ids, and the rows are rebuilt when it comes back as a prop. A tap on a child opens that child's
 * details for the list's day.
 */
import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { Navigation } from '#/components/navigation/routes';
import { Avatar, Collapse, Empty, FlatList, Pressable, Text } from '#/kit';
import type { InOutClass } from '#/screens/attendance/requests/records';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';

type Props = {
  accordionData: readonly InOutClass[];
  currDateText: string;
  /** "入园" or "离园". */
  word: string;
  /** The ids of the expanded classes. */
  openIds: readonly Id[];
  /**
   * Receives the complete new list of ids, not just the class that was tapped.
   */
  onChangeOpen: (openIds: readonly Id[]) => void;
};

type Child = InOutClass['userList'][number];
/**
 * A row without `child` is the class itself. `entry` is set on both kinds.
 */
type Row = { key: string; entry: InOutClass; child?: Child };

/** The classes with their counts. Each class expands to show its children. */
export function EnterLeaveClassList({ accordionData, currDateText, word, openIds, onChangeOpen }: Props) {
  // Classes and children are rows of one list, so that only the visible children are rendered.
  const rows = useMemo(() => rowsOf(accordionData, openIds), [accordionData, openIds]);
  // Builds a new array and leaves the prop untouched: with 3 and 5 open, toggling 5 gives [3], and
  // toggling 8 gives [3, 5, 8].
  const toggle = (id: Id) =>
    onChangeOpen(openIds.includes(id) ? openIds.filter((other) => other !== id) : [...openIds, id]);

  return (
    <FlatList
      data={rows}
      keyExtractor={({ key }) => key}
      ListEmptyComponent={<Empty />}
      contentContainerStyle={styles.list}
      renderItem={({ item: { entry, child } }) =>
        child ? (
          <ChildRow child={child} date={currDateText} />
        ) : (
          <ClassRow
            entry={entry}
            word={word}
            isOpen={openIds.includes(entry.classId)}
            onToggle={() => toggle(entry.classId)}
          />
        )
      }
    />
  );
}

/**
 * Puts the children of an open class right after its own row. If class 3 is open with children 11
 * and 12, and class 4 is closed, the keys are "class 3", "3 11", "3 12", "class 4". The class id
 * in a child's key keeps it unique even if the child is listed in two classes.
 */
const rowsOf = (classes: readonly InOutClass[], openIds: readonly Id[]): Row[] =>
  classes.flatMap((entry) => [
    { key: `class ${entry.classId}`, entry },
    ...(openIds.includes(entry.classId) ? entry.userList : []).map((child) => ({
      key: `${entry.classId} ${child.id}`,
      entry,
      child,
    })),
  ]);

type ClassRowProps = { entry: InOutClass; word: string; isOpen: boolean; onToggle: () => void };

/**
 * The body of the `Collapse` holds nothing but the notice for a class without children, because
 * the children are separate rows of the list. Rendering them here as well would show them twice.
 */
function ClassRow({ entry: { className, count, emphasize, userList }, word, isOpen, onToggle }: ClassRowProps) {
  return (
    <Collapse
      isOpen={isOpen}
      onToggle={onToggle}
      title={className}
      value={
        <Text variant="p2" style={{ color: emphasize ? '#FB6969' : themeColors.gray400 }}>
          {word}
          <Text variant="d1" style={{ color: themeColors.accentText }}>{` ${count} `}</Text>人
        </Text>
      }
    >
      {userList.length === 0 && (
        <Text variant="p3" color="gray300" style={styles.nobody}>
          暂时没有相关数据
        </Text>
      )}
    </Collapse>
  );
}

/**
 * The list's day goes along as a param, so the details can refer to the same day. `userType` is
 * fixed, since these rows are for children.
 */
function ChildRow({ child: { id, name, avatar }, date }: { child: Child; date: string }) {
  const navigation = useNavigation<Navigation<'AttendanceStack'>>();
  const openCalendar = () => navigation.navigate('PersonalDetailsScreen', { userId: id, userType: 2, date, name });
  return (
    <Pressable onPress={openCalendar} style={styles.child}>
      <Avatar uri={avatar} size={px(32)} fallback={commonImages.babyHeaderIcon} />
      <Text variant="p2" numberOfLines={1} style={styles.childName}>
        {name}
      </Text>
    </Pressable>
  );
}

/**
 * `flexGrow` lets the content fill the list's height even when only the empty notice is shown.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingBottom: px(24) },
  nobody: { padding: px(16), textAlign: 'center' },
  child: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(10),
    paddingVertical: px(6),
    paddingHorizontal: px(32),
    backgroundColor: '#fff',
  },
  childName: { flex: 1 },
});
