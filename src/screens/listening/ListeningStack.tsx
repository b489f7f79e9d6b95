import { featureStack } from '#/components/navigation/featureStack';
import { notBuilt } from '#/components/navigation/notBuilt';
import type { Id } from '#/services/serviceAddresses';

/** A teacher's talks with children about their drawings, recorded and reported on. */
export const ListeningStack = featureStack({
  isPrivate: true,
  screens: {
    IndexScreen: { title: '一对一倾听记录', screen: notBuilt },
    /** A new record where no `listeningId` is given. */
    CreateScreen: { title: '新增记录', screen: notBuilt<{ listeningId: Id }> },
    DetailScreen: { title: '倾听详情', screen: notBuilt<{ listeningId: Id; organizerUserId: Id }> },
  },
});
