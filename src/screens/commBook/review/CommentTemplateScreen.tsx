import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { replacement, useReturnResult } from '#/components/navigation/useReturnResult';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { Card, SearchBar, TabBar, TabView, Text, toast } from '#/kit';
import { domainsOf } from '#/screens/commBook/domainsOf';
import { getCommentTemplate } from '#/screens/commBook/requests/reviews';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';

type Choice = { id: Id; content: string };

type Params = {
  /** The text that the template will replace. */
  written: string;
  callback: (template: Choice) => void;
};

/** Ready-made texts by category; the chosen one goes to `callback`. */
export function CommentTemplateScreen({ route }: ScreenProps<'CommBookStack', Params>) {
  const { written = '', callback } = route.params ?? {};
  const [word, setWord] = useState('');
  const [choice, setChoice] = useState<Choice>();
  const templates = useRequest(getCommentTemplate, [{ word }]);
  const returnResult = useReturnResult(callback, { confirms: written.trim() ? replacement : undefined });
  useHeaderButton('确定', () => (choice ? void returnResult.run(choice) : toast.middle('请选择评语模板')));

  return (
    <Container backgroundColor={themeColors.gray50}>
      <View style={styles.search}>
        <SearchBar placeholder="请输入关键词" onSearch={setWord} onChangeText={(text) => text === '' && setWord('')} />
      </View>
      <View style={{ flex: 1 }}>
        <Loaded request={templates}>
          {(all) => (
            <TabView
              key={word} // a new search starts at the first tab
              routes={[
                { key: 'all', title: '全部', rows: all },
                ...domainsOf(all).map(({ type, type_name, rows }) => ({ key: `type ${type}`, title: type_name, rows })),
              ]}
              renderTabBar={(props) => (
                <TabBar
                  {...props}
                  scrollEnabled
                  tabStyle={styles.tab}
                  renderIndicator={() => null}
                  label={({ labelText, focused }) => (
                    <Text variant="p1" color={focused ? 'accentText' : 'gray300'}>
                      {labelText}
                    </Text>
                  )}
                />
              )}
              renderScene={({ rows }) => (
                <PagedList
                  request={templates}
                  data={rows}
                  extraData={choice}
                  keyExtractor={({ temp_id }) => String(temp_id)}
                  contentContainerStyle={styles.list}
                  renderItem={({ item: { temp_id: id, content } }) => (
                    <Card
                      role="radio"
                      aria-label={content}
                      aria-checked={id === choice?.id}
                      onPress={() => setChoice({ id, content })}
                      style={[styles.card, id === choice?.id && styles.chosen]}
                    >
                      <Text variant="p2">{content}</Text>
                    </Card>
                  )}
                />
              )}
            />
          )}
        </Loaded>
      </View>
    </Container>
  );
}

const styles = StyleSheet.create({
  search: { paddingHorizontal: px(16), paddingVertical: px(8), backgroundColor: '#fff' },
  tab: { width: 'auto', paddingHorizontal: px(14) },
  list: { flexGrow: 1, gap: px(12), padding: px(12) },
  card: { padding: px(14), borderWidth: 1, borderColor: '#fff' },
  chosen: { borderColor: themeColors.primary200 },
});
