import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FoldArrow, ListRow, Pressable, sheets, Text } from '#/kit';
import type { Participant } from '#/screens/meet/requests/meetings';
import { px } from '#/theme';
import { MemberSelector } from './MemberSelector';

const MEMBERS = 'memberSelector';

/** If there are more people, their names are folded into one line; a tap shows all. */
const MAX_UNFOLDED = 5;

type Props = { people: readonly Participant[]; onChange: (people: Participant[]) => void };

/** The participants; a tap opens the sheet to choose them. */
export function ParticipantsRow({ people, onChange }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const choose = () => sheets.show(MEMBERS);
  const isFoldable = people.length > MAX_UNFOLDED;
  return (
    <View>
      <ListRow
        title="参会人员"
        isRequired
        value={people.length > 0 && `${people.length}人`}
        placeholder="选择参会人员"
        onPress={choose}
      />
      {people.length > 0 && (
        <Pressable
          aria-expanded={isFoldable ? isOpen : undefined}
          onPress={isFoldable ? () => setIsOpen(!isOpen) : choose}
          style={styles.names}
        >
          <Text variant="p2" color="gray400" numberOfLines={isFoldable && !isOpen ? 1 : undefined} style={styles.text}>
            {people.map(({ name }) => name).join('、')}
          </Text>
          {isFoldable && <FoldArrow isOpen={isOpen} />}
        </Pressable>
      )}
      <MemberSelector sheetId={MEMBERS} defaultSelectedMembers={people} onConfirm={onChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  names: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    paddingHorizontal: px(16),
    paddingBottom: px(14),
  },
  text: { flex: 1 },
});
