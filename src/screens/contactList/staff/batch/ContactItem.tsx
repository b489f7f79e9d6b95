import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import type { TickStore } from '#/components/choosing/ticks';
import { LETTERS_WIDTH } from '#/components/letters/LetterIndex';
import type { Navigation } from '#/components/navigation/routes';
import { Avatar, CheckMark, Pressable, Text } from '#/kit';
import type { StaffMember } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';

type Props = { member: StaffMember; ticks: TickStore; onTick: (id: Id) => void };

/** All rows have this height: the list calculates their positions from it. */
export const CONTACT_HEIGHT = px(70);

/** A member of staff: the mark ticks them, the rest of the row opens their page. */
export const ContactItem = memo(function ContactItem({ member, ticks, onTick }: Props) {
  const navigation = useNavigation<Navigation<'ContactStack'>>();
  const { id, name, avatar, teachList } = member;
  const isTicked = useStore(ticks, ({ ids }) => ids.has(id));
  const classes = (teachList ?? []).map(({ className }) => className).join('、');
  return (
    <View style={styles.row}>
      <Pressable
        role="checkbox"
        aria-label={name}
        aria-checked={isTicked}
        onPress={() => onTick(id)}
        style={styles.mark}
      >
        <CheckMark isChecked={isTicked} size={px(20)} />
      </Pressable>
      <Pressable style={styles.person} onPress={() => navigation.navigate('TeacherDetailScreen', { id })}>
        <Avatar uri={avatar} />
        <View style={styles.texts}>
          <Text variant="p1" numberOfLines={1}>
            {name}
          </Text>
          {classes !== '' && (
            <Text variant="p3" color="gray300" numberOfLines={1}>
              {classes}
            </Text>
          )}
        </View>
      </Pressable>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: CONTACT_HEIGHT, paddingRight: LETTERS_WIDTH },
  mark: { justifyContent: 'center', paddingLeft: px(16), paddingRight: px(12) },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px(12) },
  texts: { flex: 1, gap: 2 },
});
