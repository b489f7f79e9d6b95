import { featureStack } from '#/components/navigation/featureStack';
import { asksFor } from '#/components/requests/useRequest';
import { DetailScreen } from './detail/DetailScreen';
import { CreateScreen } from './form/CreateScreen';
import { asksForRecords, ListPage } from './list/ListPage';
import { getListeningDetail } from './requests';

/** A teacher's talks with children about their drawings, recorded and reported on. */
export const ListeningStack = featureStack({
  screens: {
    IndexScreen: { title: '一对一倾听记录', screen: () => ListPage, asks: asksForRecords },
    /** A new record where no `listeningId` is given. */
    CreateScreen: { title: '新增记录', screen: () => CreateScreen },
    DetailScreen: {
      title: '倾听详情',
      screen: () => DetailScreen,
      asks: ({ listeningId = '' }) => asksFor(getListeningDetail, [{ listeningId }]),
    },
  },
});
