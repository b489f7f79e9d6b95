/*
 * Reads the phone's contacts once on mounting, groups them by letter and lists them beside an
 * alphabet. Picking one opens its detail screen, where the number itself is chosen. `invitedId` is
 * only handed through, so that the number ends up with the right relation.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlphabetFlatList } from '#/components/letters/AlphabetFlatList';
import { LETTERS_WIDTH } from '#/components/letters/LetterIndex';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loading } from '#/components/page/Loading';
import { readContacts } from '#/device/contacts';
import type { PhoneContact } from '#/device/contactTypes';
import { Pressable, Text } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { hairlineWidth, px, themeColors } from '#/theme';
import { listedContacts } from './listedContacts';

/** The phone's contacts. `invitedId` is the relation that a number is picked for. */
export function MobilePhoneContactsScreen({ route, navigation }: ScreenProps<'FriendsStack', { invitedId: Id }>) {
  const { invitedId } = route.params ?? {};
  // Undefined means the contacts are still being read and shows the spinner; an empty array means
  // that reading is over without any.
  const [contacts, setContacts] = useState<PhoneContact[]>();
  const sections = useMemo(() => listedContacts(contacts ?? []), [contacts]);
  useTitle('通讯录');
  // A failed read is stored as an empty array, so it ends the spinner and leads to the same hint
  // as a phone without contacts.
  useEffect(() => {
    readContacts().then(setContacts, () => setContacts([]));
  }, []);

  // Spreading the contact passes its name and numbers as route parameters, which is where the
  // detail screen gets them.
  const renderContact = useCallback(
    ({ item, isLast }: { item: PhoneContact; isLast: boolean }) => (
      <Pressable
        style={[styles.row, !isLast && styles.line]}
        onPress={() => navigation.navigate('ContactsDetailScreen', { ...item, invitedId })}
      >
        <Text variant="p1" numberOfLines={1}>
          {item.name}
        </Text>
      </Pressable>
    ),
    [navigation, invitedId],
  );

  // The hint depends on the contacts as read, not on the filtered sections. A phone whose contacts
  // all lack a name doesn't get the message about permission.
  return (
    <Container>
      {contacts ? (
        <AlphabetFlatList
          data={sections}
          itemHeight={ROW_HEIGHT}
          renderItem={renderContact}
          empty={contacts.length === 0 ? <NoContacts /> : undefined}
        />
      ) : (
        <Loading />
      )}
    </Container>
  );
}

/** Shown if the phone returns no contacts at all: most likely the app has no permission to read them. */
const NoContacts = () => (
  <View style={styles.empty}>
    <Text variant="p2" color="gray400" textAlign="center">
      授权获取失败，请到设置中开启读写手机通讯录权限！
    </Text>
  </View>
);

/**
 * The list is given this height and the row style uses it too; both must agree. The line under a
 * row lies within the height, so it doesn't make rows differ.
 */
const ROW_HEIGHT = 70;

const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT, justifyContent: 'center', marginLeft: px(16), paddingRight: LETTERS_WIDTH },
  line: { borderBottomWidth: hairlineWidth, borderColor: themeColors.gray100 },
  empty: { padding: px(32), paddingTop: px(60) },
});
