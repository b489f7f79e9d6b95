import { featureStack } from '#/components/navigation/featureStack';
import { asksFor } from '#/components/requests/useRequest';
import { IndexScreen } from './IndexScreen';
import { isBindCheckupDevices } from './requests';

/** The check-up of a class in the morning and at noon, and what it has found of a child. */
export const CheckUpStack = featureStack({
  screens: {
    IndexScreen: {
      title: '晨午检',
      screen: () => IndexScreen,
      asks: () => (cache, sender) =>
        asksFor(isBindCheckupDevices, [{ studentId: sender.user.studentId }])(cache, sender),
    },
  },
});
