import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { useRequest } from '#/components/requests/useRequest';
import { Pressable, Text } from '#/kit';
import { TemplateCate, TemplateList, type TemplateRow, TemplateTop } from '#/screens/babyTask/requests/templates';
import { px, themeColors, unitWidth } from '#/theme';
import { RankedTemplate } from './RankedTemplate';
import { TemplateCell } from './TemplateCell';
import { TemplateFilter, type TemplateFilterValue } from './TemplateFilter';

/** The templates that teachers start a task from, and the three most used ones above them. */
export function TaskHome() {
  const [filter, setFilter] = useState<TemplateFilterValue>({ templateCate: 0, scope: 0 });
  const list = usePaging(TemplateList, (page) => [{ ...page, ...filter }], { pageSize: 9 });
  const top = useRequest(TemplateTop, [{ page: 1, pageSize: 3, templateCate: 0 }]);
  const categories = useRequest(TemplateCate, []);
  const hasTop = filter.templateCate === 0 && (top.data ?? []).length > 0;

  const reload = () =>
    Promise.all([list.reload(), filter.templateCate === 0 && top.reload(), !categories.data && categories.reload()]);
  return (
    <View style={styles.page}>
      <TemplateFilter categories={categories.data} value={filter} onChange={setFilter} />
      <PagedList
        // Another filter starts at the top.
        key={`${filter.templateCate} ${filter.scope}`}
        request={{ ...list, reload }}
        numColumns={3}
        initialNumToRender={9}
        keyExtractor={({ templateId }) => String(templateId)}
        renderItem={renderTemplate}
        emptyDataText="暂无数据"
        _ListHeaderComponent={hasTop ? <Recommended templates={top.data ?? []} /> : null}
        columnWrapperStyle={styles.line}
      />
    </View>
  );
}

const renderTemplate = ({ item }: { item: TemplateRow }) => <TemplateCell template={item} size={200} />;

function Recommended({ templates }: { templates: readonly TemplateRow[] }) {
  const { navigate } = useNavigation<Navigation<'BabyTaskStack'>>();
  return (
    <View style={styles.recommended}>
      <View style={styles.head}>
        <Text role="heading" variant="h2">
          推荐榜
        </Text>
        <Pressable hitSlop={12} onPress={() => navigate('TemplateRankScreen')}>
          <Text variant="p2" color="gray300">
            查看全部
          </Text>
        </Pressable>
      </View>
      {templates.slice(0, 3).map((template, place) => (
        <RankedTemplate key={template.templateId} template={template} place={place} titleLength={7} />
      ))}
    </View>
  );
}

const side = 30 * unitWidth;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeColors.background },
  line: { gap: 45 * unitWidth, marginTop: side, marginHorizontal: side },
  recommended: { margin: side, marginBottom: 0, borderRadius: px(12), backgroundColor: '#fff' },
  head: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    padding: side,
    paddingBottom: 0,
  },
});
