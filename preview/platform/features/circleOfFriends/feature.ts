import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { familyGroupRoutes } from './familyGroup.ts';

export const circleOfFriends: Feature = {
  home: [{ title: '亲友团', icon: 'house-with-garden', link: stackLink('FriendsStack'), for: 'parent' }],
  walk: {
    FriendsStack: {
      ContactsDetailScreen: { from: 'MobilePhoneContactsScreen', steps: ['李爷爷'] },
      IndexScreen: { as: 'parent' },
      MobilePhoneContactsScreen: { as: 'parent' },
      SetInviteTelScreen: { as: 'parent' },
    },
  },
  api: [familyGroupRoutes],
};
