import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { replacement, useReturnResult } from '#/components/navigation/useReturnResult';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { Button, Card, Empty, SearchBar, Text } from '#/kit';
import { evaluateTextListApi } from '#/screens/growthArchives/requests/evaluation';
import { px, themeColors, unitWidth } from '#/theme';

type Params = {
  /** 0 the teacher's words, 1 for the school's pages, 2 the parents' words. */
  type: number;
  /** The text that the chosen comment is going to replace. */
  currentText: string;
  update: (text: string) => void;
};

/** A list of ready-made comments. The chosen one is passed to `update`. */
export function EvaluateTextScreen({ route }: ScreenProps<'GrowthArchivesStack', Params>) {
  const { type = 0, currentText = '', update } = route.params ?? {};
  const library = useRequest(evaluateTextListApi, [{ type }]);
  const [keyword, setKeyword] = useState('');
  const returnResult = useReturnResult(update, { confirms: currentText.trim() ? replacement : undefined });

  return (
    <Container backgroundColor={themeColors.gray50}>
      <View style={styles.search}>
        <SearchBar placeholder="关键词搜索" onSearch={setKeyword} />
      </View>
      <PagedList
        request={library}
        data={(library.data ?? []).filter(({ content }) => content.includes(keyword))}
        empty={<Empty emptyText="暂无评语" />}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={styles.list}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item: { id, content } }) => (
          <Card style={styles.comment}>
            <View style={styles.head}>
              <Text variant="p3" color="gray300">{`No.${id}`}</Text>
              <Button size="small" title="选用" onPress={() => returnResult.run(content)} />
            </View>
            <Text variant="p1">{content}</Text>
          </Card>
        )}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  search: { paddingHorizontal: px(16), paddingVertical: px(8), backgroundColor: '#fff' },
  list: { flexGrow: 1, gap: px(12), padding: px(12), paddingBottom: 60 * unitWidth },
  comment: { gap: px(8) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
