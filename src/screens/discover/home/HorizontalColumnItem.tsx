import { StyleSheet, View } from 'react-native';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { useWaitForRequests } from '#/components/requests/WaitForRequests';
import { Empty, Picture, Pressable, Text } from '#/kit';
import { FeedHeader } from '#/screens/discover/feed/FeedHeader';
import { useBanners } from '#/screens/discover/feed/useBanners';
import { useOpenContent } from '#/screens/discover/feed/useOpenContent';
import { getContentList } from '#/screens/discover/requests';
import type { Id } from '#/services/serviceAddresses';
import { px, unitWidth } from '#/theme';

type Props = { navId: Id; coinEnabled: boolean };

const HEIGHT = 246 * unitWidth;

/** A column of wide covers. Only its first page is loaded. */
export function HorizontalColumnItem({ navId, coinEnabled }: Props) {
  const covers = useRequest(getContentList, [{ navId, page: 1, perPage: 20, isRecommend: false }], { hold: 'feed' });
  const { banners, links, requests } = useBanners(navId);
  const request = useWaitForRequests(requests, covers);
  const open = useOpenContent(coinEnabled);
  return (
    <View style={styles.column}>
      <PagedList
        request={request}
        keyExtractor={({ contentId }) => String(contentId)}
        _ListHeaderComponent={
          banners.length + links.length > 0 ? (
            <FeedHeader banners={banners} links={links} coinEnabled={coinEnabled} />
          ) : undefined
        }
        renderItem={({ item }) => (
          <Pressable role="link" aria-label={item.title} onPress={() => open(item)} style={styles.cover}>
            <Picture uri={item.cover} height={HEIGHT} radius={10}>
              {!item.cover && (
                <Text variant="h2" numberOfLines={2} style={styles.name}>
                  {item.title}
                </Text>
              )}
            </Picture>
          </Pressable>
        )}
        empty={<Empty emptyText="更多丰富的资源正在陆续上线,敬请期待哦~" />}
        failure="出错咯，加载失败！"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // The host's tab bar covers the end of the column.
  column: { flex: 1, paddingBottom: HEIGHT },
  cover: { marginHorizontal: 22 * unitWidth, marginTop: 20 * unitWidth },
  name: { margin: 'auto', paddingHorizontal: px(20), textAlign: 'center' },
});
