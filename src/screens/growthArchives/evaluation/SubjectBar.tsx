import { StyleSheet, View } from 'react-native';
import { Pressable, Text } from '#/kit';
import { px } from '#/theme';
import type { subjectGroups } from './subjects';

const GREEN = '#3FDABB';

type Props = { groups: ReturnType<typeof subjectGroups>; current?: string; onChoose: (subject: string) => void };

/** The subjects of an evaluation, and how many of their topics are rated. */
export const SubjectBar = ({ groups, current, onChoose }: Props) => (
  <View role="tablist" style={styles.bar}>
    {groups.map(({ subject, total, hasFinished }) => (
      <Pressable
        key={subject}
        role="tab"
        aria-selected={subject === current}
        activeOpacity={1}
        onPress={() => onChoose(subject)}
        style={styles.tab}
      >
        <Text variant="p3" numberOfLines={1} adjustsFontSizeToFit>
          {subject}(<Text style={{ color: GREEN }}>{hasFinished}</Text>/{total})
        </Text>
        <View style={[styles.line, subject === current && { backgroundColor: GREEN }]} />
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: '#fff' },
  tab: { flex: 1, alignItems: 'center', gap: px(6), paddingTop: px(10), paddingHorizontal: px(2) },
  line: { width: px(20), height: px(3), borderRadius: px(2) },
});
