import { featureStack } from '#/components/navigation/featureStack';
import { HeadLeft } from '#/components/navigation/HeadLeft';
import { prefetchRequest } from '#/components/requests/useRequest';
import { Gradient, Text } from '#/kit';
import { themeColors } from '#/theme';
import { notByLink } from '#/utils/links';
import { InfoDetailScreen } from './article/InfoDetailScreen';
import { FilePrViewScreen } from './files/FilePrViewScreen';
import { MediaViewScreen } from './files/MediaViewScreen';
import { headerTextColor, isHeaderDark } from './headerColors';
import { IndexScreen } from './home/IndexScreen';
import { CategoriesScreen } from './library/CategoriesScreen';
import { CategoryDetailScreen } from './library/CategoryDetailScreen';
import { CollectScreen } from './lists/CollectScreen';
import { SearchScreen } from './lists/SearchScreen';
import { getColumns } from './requests';

const withoutHeader = { headerShown: false };

/** A header in the colours of the home screen. */
const colouredHeader = {
  headerBackground: () => <Gradient direction="right" colors={[themeColors.primary400, themeColors.primary200]} />,
  headerTitle: ({ children }: { children: string }) => (
    <Text variant="h2" style={{ color: headerTextColor }}>
      {children}
    </Text>
  ),
  headerLeft: () => <HeadLeft type={isHeaderDark ? 'light' : 'dark'} />,
};

/**
 * The feed of articles, films and songs that the platform publishes. With `coinEnabled` '1' each further screen opens in a root
 * view of its own; with `pageSource` 'flowerTaskPage' reading counts as a task.
 */
export const DiscoverStack = featureStack({
  title: '发现',
  first: 'IndexScreen',
  linkParams: ['coinEnabled', 'pageSource'],
  options: { animation: 'none' },
  screens: {
    IndexScreen: { screen: () => IndexScreen, options: withoutHeader, prefetch: () => prefetchRequest(getColumns, []) },
    InfoDetailScreen: { title: '详情', screen: () => InfoDetailScreen, options: colouredHeader },
    SearchScreen: { screen: () => SearchScreen, options: withoutHeader },
    CollectScreen: { title: '我的收藏', screen: () => CollectScreen },
    CategoryScreen: {
      title: '资源库',
      screen: () => CategoriesScreen,
      prefetch: () => prefetchRequest(getColumns, []),
    },
    CategoryDetailScreen: {
      title: '分类',
      screen: () => CategoryDetailScreen,
      parse: { childTabsData: notByLink },
    },
    FilePrViewScreen: { title: '文件预览', screen: () => FilePrViewScreen },
    MediaViewScreen: { title: '音视频预览', screen: () => MediaViewScreen },
  },
});
