import { featureStack } from '#/components/navigation/featureStack';
import { prefetchRequest } from '#/components/requests/useRequest';
import { IndexScreen } from './IndexScreen';
import { isBindCheckupDevices } from './requests';

/** The morning and noon check-up of a class, and a child's results. */
export const CheckUpStack = featureStack({
  screens: {
    IndexScreen: {
      title: '晨午检',
      screen: () => IndexScreen,
      prefetch: () => (cache, sender) =>
        prefetchRequest(isBindCheckupDevices, [{ studentId: sender.user.studentId }])(cache, sender),
    },
  },
});
