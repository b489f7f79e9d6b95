import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { PagedList } from '#/components/requests/PagedList';
import { FooterLine } from '#/components/requests/RefreshListView';
import { usePaging } from '#/components/requests/usePaging';
import { Empty, Picture, Pressable, Text } from '#/kit';
import { type NoticeTemplateItem, noticeTemplateList } from '#/screens/notice/requests/library';
import type { Id } from '#/services/serviceAddresses';
import { settings } from '#/settings';
import { px } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';

/** The templates of one category. */
export function TemplateList({ id }: { id: Id }) {
  const list = usePaging(noticeTemplateList, (page) => [{ ...page, cate_id: id }]);
  return (
    <PagedList
      request={list}
      empty={<NoTemplates />}
      numColumns={3}
      keyExtractor={({ templateId }) => String(templateId)}
      renderItem={renderItem}
      columnWrapperStyle={styles.line}
      contentContainerStyle={styles.grid}
    />
  );
}

const renderItem = ({ item }: { item: NoticeTemplateItem }) => <TemplateListItem {...item} />;

function TemplateListItem({ templateId, templateName, cover }: NoticeTemplateItem) {
  const { navigate } = useNavigation<Navigation<'NoticeStack'>>();
  return (
    <Pressable onPress={() => navigate('TemplateDetailScreen', { templateId })} style={styles.item}>
      <Picture uri={imageThumbnail(cover, 309, 309) || noCover} width={COVER} height={COVER} radius={px(8)} />
      <Text variant="p3" numberOfLines={2}>
        {templateName}
      </Text>
    </Pressable>
  );
}

const NoTemplates = () => (
  <>
    <Empty />
    <FooterLine text="没有更多数据了" />
  </>
);

const noCover = `${settings.mediaUrl}/production/app/notice/template_cover.png`;
const COVER = px(103);

const styles = StyleSheet.create({
  grid: { flexGrow: 1, padding: px(16) },
  line: { gap: px(17), marginBottom: px(16) },
  item: { width: COVER, gap: px(6) },
});
