/*
 * Registers the screens for viewing the group and for inviting by phone number, which leads from
 * the number form to the contact list and one contact.
 */
import { featureStack } from '#/components/navigation/featureStack';
import { ContactsDetailScreen } from './contacts/ContactsDetailScreen';
import { MobilePhoneContactsScreen } from './contacts/MobilePhoneContactsScreen';
import { FriendsIndexScreen } from './FriendsIndexScreen';
import { SetInviteTelScreen } from './invite/SetInviteTelScreen';

/** A child's family group: the relatives whose accounts are linked to the child. */
export const FriendsStack = featureStack({
  title: '亲友团',
  screens: {
    IndexScreen: { title: '亲友团', screen: () => FriendsIndexScreen },
    SetInviteTelScreen: { title: '手机号邀请', screen: () => SetInviteTelScreen, byLink: 'bare' },
    MobilePhoneContactsScreen: { title: '手机号邀请', screen: () => MobilePhoneContactsScreen },
    ContactsDetailScreen: {
      title: '联系人',
      // This screen lives on the name and numbers passed by the contact list; opened without them
      // it would be blank.
      screen: () => ContactsDetailScreen,
      byLink: 'never',
      options: { headerTransparent: true },
    },
  },
});
