import { Image, StyleSheet, View } from 'react-native';
import { circleOfFriendsImages } from '#/assets/images/circleOfFriends';
import { ListRow, Pressable, TextInput } from '#/kit';
import { unitWidth } from '#/theme';
import { relationsFilter } from '#/utils/codeTables';

type Props = {
  relation: number;
  value: string;
  onChange: (number: string) => void;
  /** Called to pick the number from the phone's contacts. */
  onContacts: () => void;
};

export function NumberRow({ relation, value, onChange, onContacts }: Props) {
  const name = relationsFilter(relation);
  return (
    <ListRow
      title={name}
      right={
        <View style={styles.control}>
          <TextInput
            value={value}
            onChangeText={onChange}
            placeholder="请输入手机号"
            keyboardType="number-pad"
            maxLength={11}
            textAlign="right"
            style={styles.number}
          />
          <Pressable aria-label={`从通讯录选择${name}`} hitSlop={10} onPress={onContacts}>
            <Image source={circleOfFriendsImages.FriendsTel} style={styles.icon} />
          </Pressable>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  control: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: 24 * unitWidth },
  number: { flex: 1 },
  icon: { width: 48 * unitWidth, height: 48 * unitWidth },
});
