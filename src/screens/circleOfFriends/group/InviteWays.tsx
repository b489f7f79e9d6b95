/*
 * Offers three ways to invite: sharing a card, entering a phone number, or showing a QR code. The
 * card and the code carry the same link, built from the current user's ids and name. Each way is
 * an entry with its own `start`, so the row of buttons needs no case distinction.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { circleOfFriendsImages } from '#/assets/images/circleOfFriends';
import type { Navigation } from '#/components/navigation/routes';
import { Pressable, Text } from '#/kit';
import { groupInvitation, groupLink } from '#/screens/circleOfFriends/invitations';
import { share } from '#/services/host';
import { userStore } from '#/store/userStore';
import { unitWidth } from '#/theme';
import { QrCodeModal } from './QrCodeModal';

export function InviteWays() {
  const navigation = useNavigation<Navigation<'FriendsStack'>>();
  const user = userStore();
  // Local state is enough here, since the code is a dialog on this page and not a screen of the
  // stack.
  const [isCodeShown, setIsCodeShown] = useState(false);

  const ways = [
    { name: '微信邀请', icon: circleOfFriendsImages.FriendsWx, start: () => share(groupInvitation(user)) },
    {
      name: '手机号邀请',
      icon: circleOfFriendsImages.FriendsTel,
      start: () => navigation.navigate('SetInviteTelScreen'),
    },
    { name: '面对面邀请', icon: circleOfFriendsImages.FriendsQrcode, start: () => setIsCodeShown(true) },
  ];
  // The names double as React keys, so they must stay distinct. The dialog stays in the tree and
  // is shown by `isOpen` alone.
  return (
    <View style={styles.card}>
      {ways.map(({ name, icon, start }) => (
        <Pressable key={name} style={styles.way} onPress={start}>
          <Image source={icon} style={styles.icon} />
          <Text variant="p2">{name}</Text>
        </Pressable>
      ))}
      <QrCodeModal text={groupLink(user)} isOpen={isCodeShown} onClose={() => setIsCodeShown(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    marginHorizontal: 24 * unitWidth,
    borderRadius: 24 * unitWidth,
    backgroundColor: '#fff',
  },
  way: { flex: 1, alignItems: 'center', gap: 16 * unitWidth, paddingVertical: 36 * unitWidth },
  icon: { width: 96 * unitWidth, height: 96 * unitWidth },
});
