import { featureStack } from '#/components/navigation/featureStack';
import { asksFor } from '#/components/requests/useRequest';
import { DetailScreen } from './detail/DetailScreen';
import { CreateScreen } from './form/CreateScreen';
import { asksForRecords, ListPage } from './list/ListPage';
import { getListeningDetail } from './requests';

/** Recorded talks of teachers with children about their drawings, each with a report. */
export const ListeningStack = featureStack({
  screens: {
    IndexScreen: { title: '一对一倾听记录', screen: () => ListPage, asks: asksForRecords },
    /** Creates a new record if no `listeningId` is given. */
    CreateScreen: { title: '新增记录', screen: () => CreateScreen },
    DetailScreen: {
      title: '倾听详情',
      screen: () => DetailScreen,
      asks: ({ listeningId = '' }) => asksFor(getListeningDetail, [{ listeningId }]),
    },
  },
});
