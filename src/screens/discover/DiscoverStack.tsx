import { featureStack } from '#/components/navigation/featureStack';
import { notBuilt } from '#/components/navigation/notBuilt';
import type { Id } from '#/services/serviceAddresses';
import { notByLink } from '#/utils/links';
import { FilePrViewScreen } from './FilePrViewScreen';

/**
 * What the school platform publishes to read, to watch and to hear. With `coinEnabled` '1' a screen opens all others in root
 * views of their own; with `pageSource` 'flowerTaskPage' reading counts as a task.
 */
export const DiscoverStack = featureStack({
  title: '发现',
  first: 'IndexScreen',
  linkParams: ['coinEnabled', 'pageSource'],
  screens: {
    IndexScreen: { screen: notBuilt<{ pageSource: string; coinEnabled: string }> },
    /** `navName` is the title of the column that it was found in. */
    InfoDetailScreen: {
      title: '详情',
      screen: notBuilt<{ contentId: Id; navName: string; pageSource: string; coinEnabled: string }>,
    },
    SearchScreen: { screen: notBuilt<{ coinEnabled: string }> },
    CollectScreen: { title: '我的收藏', screen: notBuilt },
    CategoryScreen: { title: '资源库', screen: notBuilt<{ coinEnabled: string }> },
    /** The columns below `navId`, loaded where `childTabsData` doesn't bring them. */
    CategoryDetailScreen: {
      title: '分类',
      screen: notBuilt<{
        navIndex: number | string;
        navId: Id;
        childTabsData: { key: Id; navId: Id; title: string; isLandscape: number }[];
        title: string;
        coinEnabled: string;
      }>,
      parse: { childTabsData: notByLink },
    },
    FilePrViewScreen: { title: '文件预览', screen: () => FilePrViewScreen, isPrivate: true },
    /** A link brings `cover` and `fileId`, another screen `otherInfo`. */
    MediaViewScreen: {
      title: '音视频预览',
      screen: notBuilt<{
        file: string;
        fileType: string;
        contentId: Id;
        otherInfo: { cover: string; fileId: Id };
        cover: string;
        fileId: Id;
      }>,
      parse: { otherInfo: notByLink },
    },
  },
});
