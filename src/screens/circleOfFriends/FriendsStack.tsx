import { featureStack } from '#/components/navigation/featureStack';
import { notBuilt } from '#/components/navigation/notBuilt';
import type { Id } from '#/services/serviceAddresses';
import { FriendsIndexScreen } from './FriendsIndexScreen';

/** A child's family group: the relatives whose accounts follow the child. */
export const FriendsStack = featureStack({
  title: '亲友团',
  screens: {
    IndexScreen: { title: '亲友团', screen: () => FriendsIndexScreen },
    /** `invitedId` is the row that `phone` was picked for. */
    SetInviteTelScreen: { title: '手机号邀请', screen: notBuilt<{ phone: string; invitedId: Id }> },
    MobilePhoneContactsScreen: { title: '手机号邀请', screen: notBuilt<{ invitedId: Id }> },
    ContactsDetailScreen: {
      title: '联系人',
      screen: notBuilt<{ name: string; phone: { number: string }[]; invitedId: Id }>,
      options: { headerTransparent: true },
    },
  },
});
