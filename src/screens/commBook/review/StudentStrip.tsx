import { StyleSheet, View } from 'react-native';
import { DeleteBadge } from '#/components/media/DeleteBadge';
import { Avatar, FlatList, Text } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { hairlineWidth, px, themeColors } from '#/theme';

export type StripStudent = { id: Id; name: string; avatar: string };

type Props = {
  students: StripStudent[];
  /** Children whom a colleague has reviewed meanwhile. They come first, so that the user can remove them. */
  reviewed: ReadonlySet<Id>;
  onRemove: (id: Id) => void;
};

/** The children for whom a review is written. The user can remove children as long as one is left. */
export function StudentStrip({ students, reviewed, onRemove }: Props) {
  const sorted = [...students].sort((a, b) => Number(reviewed.has(b.id)) - Number(reviewed.has(a.id)));
  return (
    <FlatList
      horizontal
      keyboardShouldPersistTaps="handled"
      data={sorted}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item: { id, name, avatar } }) => (
        <View style={styles.student}>
          <View style={{ width: FACE }}>
            <Avatar uri={avatar} size={FACE} />
            {students.length > 1 && <DeleteBadge look="redMinus" label={`移除${name}`} onPress={() => onRemove(id)} />}
          </View>
          <Text variant="p4" numberOfLines={1} style={styles.name}>
            {name || '学生名字'}
          </Text>
          {reviewed.has(id) && (
            <Text variant="p5" color="dangerColor">
              已点评
            </Text>
          )}
        </View>
      )}
      getItemLayout={(_, index) => ({ index, offset: index * WIDTH, length: WIDTH })}
      initialNumToRender={8}
      windowSize={5}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
    />
  );
}

const WIDTH = px(68);
const FACE = px(44);

const styles = StyleSheet.create({
  strip: {
    flexGrow: 0,
    flexShrink: 0,
    height: px(104),
    borderBottomWidth: hairlineWidth,
    borderColor: themeColors.gray100,
  },
  student: { alignItems: 'center', gap: px(2), width: WIDTH, paddingTop: px(14) },
  name: { maxWidth: WIDTH - px(8) },
});
