/*
 * Shows one contact's name and numbers, all taken from the route parameters. Tapping a number
 * strips all but digits and plus signs, so "+86 137-0000 0001" becomes "+8613700000001". It then
 * goes back to the invitation form with that number and the unchanged `invitedId`, skipping the
 * contact list in between.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { ListRow, ScrollView, Text } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { themeColors, unitWidth } from '#/theme';

type Params = { name: string; phone: { number: string }[]; invitedId: Id };

/** One of the phone's contacts. The chosen number is filled in for the relative who is being invited. */
export function ContactsDetailScreen({ route, navigation }: ScreenProps<'FriendsStack', Params>) {
  // The defaults cover missing parameters, so the spread and the `map` below always get something
  // to work on when a field is undefined.
  const { name = '', phone = [], invitedId } = route.params ?? {};
  // Phones put dashes, spaces and invisible characters between the digits.
  const choose = (number: string) =>
    navigation.popTo('SetInviteTelScreen', { phone: number.replace(/[^\d+]/g, ''), invitedId });

  // The circle shows the last character of the name, 三 for 张三. Spreading splits by code point, so
  // an emoji at the end isn't cut in half; an empty name leaves the circle blank.
  return (
    <View style={styles.page}>
      <View style={styles.band} />
      <ScrollView style={styles.sheet} contentContainerStyle={styles.content}>
        <View style={styles.circle}>
          <Text style={styles.initial}>{[...name].at(-1)}</Text>
        </View>
        <Text variant="h1" textAlign="center" style={styles.name}>
          {name}
        </Text>
        {phone.map(({ number }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a contact may have a number twice, and the order never changes
          <ListRow key={index} title={number} onPress={() => choose(number)} />
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The page starts its content at 300 units but the band reaches down to 360, so the white sheet
 * overlaps it by 60. That overlap puts colour behind the sheet's rounded corners.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 300 * unitWidth, backgroundColor: '#fff' },
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 360 * unitWidth,
    backgroundColor: themeColors.primaryColor1A,
  },
  sheet: {
    flex: 1,
    borderTopLeftRadius: 40 * unitWidth,
    borderTopRightRadius: 40 * unitWidth,
    backgroundColor: '#fff',
  },
  content: { paddingTop: 60 * unitWidth, paddingBottom: 60 * unitWidth },
  circle: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 200 * unitWidth,
    height: 200 * unitWidth,
    borderRadius: 100 * unitWidth,
    backgroundColor: themeColors.primaryColor,
  },
  initial: { fontSize: 88 * unitWidth, lineHeight: 110 * unitWidth, color: themeColors.textColor },
  name: { marginTop: 30 * unitWidth, marginBottom: 50 * unitWidth, paddingHorizontal: 30 * unitWidth },
});
