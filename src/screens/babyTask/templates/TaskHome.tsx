/*
 * Joins three requests into one page: a paged list of templates, the ranking of the top three, and
 * the categories for the filter bar. The filter is the state they share: the bar changes it, the
 * list sends it along with its page, and category 0 decides whether the ranking appears above the
 * grid.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { usePaging } from '#/components/requests/usePaging';
import { useRequest } from '#/components/requests/useRequest';
import { useWaitForRequests } from '#/components/requests/WaitForRequests';
import { Card, Pressable, Text } from '#/kit';
import { TemplateCate, TemplateList, type TemplateRow, TemplateTop } from '#/screens/babyTask/requests/templates';
import { themeColors, unitWidth } from '#/theme';
import { RankedTemplate } from './RankedTemplate';
import { TemplateFilter, type TemplateFilterValue } from './TemplateFilter';
import { TemplateGrid } from './TemplateGrid';

/** The templates that teachers start a task from, and the three most used ones above them. */
export function TaskHome() {
  const [filter, setFilter] = useState<TemplateFilterValue>({ templateCate: 0, scope: 0 });
  // Nine templates fill three rows of the three-column grid. The filter is spread after the page,
  // so both reach the request as one object.
  const list = usePaging(TemplateList, (page) => [{ ...page, ...filter }], { pageSize: 9 });
  // The ranking asks for category 0 whatever the filter says, and the chosen grade does not affect
  // it.
  const top = useRequest(TemplateTop, [{ page: 1, pageSize: 3, templateCate: 0 }]);
  const categories = useRequest(TemplateCate, []);
  // While the ranking is missing or empty, the grid gets no head. A grade alone keeps it: category
  // 0 with scope 2 still shows the ranking.
  const hasTop = filter.templateCate === 0 && (top.data ?? []).length > 0;

  // With a category chosen the ranking is not on the page, so only the list is handed over to wait
  // for.
  const shown = useWaitForRequests(filter.templateCate === 0 ? [top] : [], list);
  // With a category chosen the second entry is `false`, which `Promise.all` takes as already
  // settled.
  const reload = () => Promise.all([list.reload(), filter.templateCate === 0 && top.reload()]);
  return (
    <View style={styles.page}>
      <TemplateFilter categories={categories.data} value={filter} onChange={setFilter} />
      <TemplateGrid
        // With another filter the list starts at the top.
        key={`${filter.templateCate} ${filter.scope}`}
        request={{ ...shown, reload }}
        emptyDataText="暂无数据"
        head={hasTop ? <Recommended templates={top.data ?? []} /> : undefined}
      />
    </View>
  );
}

/**
 * Cuts to three rows even if the answer holds more.
 */
function Recommended({ templates }: { templates: readonly TemplateRow[] }) {
  const { navigate } = useNavigation<Navigation<'BabyTaskStack'>>();
  return (
    <Card style={styles.recommended}>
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
      {templates.slice(0, 3).map((template, index) => (
        <RankedTemplate key={template.templateId} template={template} index={index} titleLength={7} />
      ))}
    </Card>
  );
}

const side = 30 * unitWidth;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeColors.background },
  recommended: { margin: side, marginBottom: 0, padding: 0 },
  head: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    padding: side,
    paddingBottom: 0,
  },
});
