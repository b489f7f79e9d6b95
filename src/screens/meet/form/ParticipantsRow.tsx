import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FoldArrow, ListRow, Pressable, Text } from '#/kit';
import type { Participant } from '#/screens/meet/requests/meetings';
import { px } from '#/theme';

/** So many names stand in the row itself. */
const FEW = 5;

/** Who takes part; a tap chooses others. The names of many stand below, folded into one line. */
export function ParticipantsRow({ people, onPress }: { people: readonly Participant[]; onPress: () => void }) {
  const [isOpen, setIsOpen] = useState(false);
  const names = people.map(({ name }) => name).join('、');
  const areMany = people.length > FEW;
  return (
    <View>
      <ListRow
        title="参会人员"
        isRequired
        note={`${people.length}人`}
        value={areMany ? undefined : names}
        placeholder={people.length === 0 ? '选择参会人员' : undefined}
        onPress={onPress}
      />
      {areMany && (
        <Pressable
          aria-label={isOpen ? '收起' : '展开'}
          aria-expanded={isOpen}
          onPress={() => setIsOpen(!isOpen)}
          style={styles.names}
        >
          <Text variant="p2" color="gray400" numberOfLines={isOpen ? undefined : 1} style={styles.text}>
            {names}
          </Text>
          <FoldArrow isOpen={isOpen} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  names: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    minHeight: px(40),
    paddingHorizontal: px(16),
    paddingBottom: px(12),
  },
  text: { flex: 1 },
});
