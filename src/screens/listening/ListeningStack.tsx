import { featureStack } from '#/components/navigation/featureStack';
import { prefetchRequest } from '#/components/requests/useRequest';
import { DetailScreen } from './detail/DetailScreen';
import { CreateScreen } from './form/CreateScreen';
import { ListPage, prefetchRecords } from './list/ListPage';
import { getListeningDetail } from './requests';

/** Recorded talks of teachers with children about their drawings, each with a report. */
export const ListeningStack = featureStack({
  screens: {
    IndexScreen: { title: '一对一倾听记录', screen: () => ListPage, prefetch: prefetchRecords },
    /** Creates a new record if no `listeningId` is given. */
    CreateScreen: { title: '新增记录', screen: () => CreateScreen },
    DetailScreen: {
      title: '倾听详情',
      screen: () => DetailScreen,
      prefetch: ({ listeningId = '' }) => prefetchRequest(getListeningDetail, [{ listeningId }]),
    },
  },
});
