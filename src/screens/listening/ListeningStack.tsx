import { featureStack } from '#/components/navigation/featureStack';
import { asksForPages } from '#/components/requests/usePaging';
import { asksFor } from '#/components/requests/useRequest';
import { DetailScreen } from './detail/DetailScreen';
import { CreateScreen } from './form/CreateScreen';
import { noFilters, PAGE, pagesOf } from './list/filters';
import { ListPage } from './list/ListPage';
import { getListeningDetail, getListeningList } from './requests';

/** A teacher's talks with children about their drawings, recorded and reported on. */
export const ListeningStack = featureStack({
  isPrivate: true,
  screens: {
    IndexScreen: {
      title: '一对一倾听记录',
      screen: () => ListPage,
      asks: () => asksForPages(getListeningList, pagesOf(noFilters), PAGE),
    },
    /** A new record where no `listeningId` is given. */
    CreateScreen: { title: '新增记录', screen: () => CreateScreen },
    DetailScreen: {
      title: '倾听详情',
      screen: () => DetailScreen,
      asks: ({ listeningId = '' }) => asksFor(getListeningDetail, [{ listeningId }]),
    },
  },
});
