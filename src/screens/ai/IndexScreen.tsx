import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { aiImages } from '#/assets/images/ai';
import { SearchBarComponent } from '#/components/controls/SearchBar';
import { useSearchText } from '#/components/controls/useSearchText';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { BackgroundPicture, Card, Empty, ScrollView, TabView } from '#/kit';
import { px } from '#/theme';
import { Robots } from './Robots';
import { type AiCategory, getAICategories } from './requests';
import { TabBarCustom } from './TabBarCustom';
import { TabCommendIcon } from './TabCommendIcon';
import { TabItem } from './TabItem';
import { useRobots } from './useRobots';

/** The assistants for office work, by category or by name. */
export function IndexScreen() {
  const categories = useRequest(getAICategories, []);
  const [tab, setTab] = useState<string>();
  const search = useSearchText(0);
  return (
    <Container hasHeader={false}>
      <BackgroundPicture source={aiImages.bg} resizeMode="cover" />
      <View style={styles.head}>
        <Image source={aiImages.AIavatar} style={styles.figure} />
        <Image source={aiImages.activeTitle} role="heading" aria-label="AI助手" style={styles.title} />
        <TabCommendIcon width={100} height={15} length={220} />
        <SearchBarComponent
          placeholder="搜索更多AI写作场景~"
          cancelTitle="取消"
          value={search.text}
          onChangeText={search.type}
          onSubmitEditing={search.submit}
          theme={white}
        />
      </View>
      {search.keyword ? (
        <SearchResults text={search.keyword} />
      ) : (
        <Loaded request={categories}>
          {(all) => (all.length > 0 ? <Categories categories={all} tab={tab} onChange={setTab} /> : <Empty />)}
        </Loaded>
      )}
    </Container>
  );
}

type CategoriesProps = {
  categories: readonly AiCategory[];
  /** The key of the open tab; undefined for the first tab. */
  tab?: string;
  onChange: (tab: string) => void;
};

const Categories = ({ categories, tab, onChange }: CategoriesProps) => (
  <TabView
    routes={categories.map(({ category, categoryName }) => ({
      key: `key${category}`,
      title: categoryName,
      aiType: category,
    }))}
    tab={tab}
    onChange={onChange}
    lazy={false}
    renderScene={({ title, aiType }) => <TabItem title={title} aiType={aiType} />}
    renderTabBar={({ navigationState: { index, routes }, jumpTo }) => (
      <TabBarCustom routes={routes} indexTab={index} onPressTab={(next) => jumpTo(routes[next]?.key ?? '')} />
    )}
  />
);

/** Assistants whose names contain the text. */
function SearchResults({ text }: { text: string }) {
  const robots = useRobots();
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.found}>
      <Card style={styles.panel}>
        <Loaded request={robots} isSmall>
          {(all) => {
            const found = all.filter(({ name }) => name.includes(text));
            return found.length > 0 ? <Robots robots={found} /> : <Empty />;
          }}
        </Loaded>
      </Card>
    </ScrollView>
  );
}

const white = { textInputBackground: '#fff' };

const styles = StyleSheet.create({
  head: { padding: px(16), paddingBottom: px(8) },
  figure: { position: 'absolute', top: px(8), right: px(20), width: px(96), height: px(96) },
  title: { width: px(120), height: px(36), marginTop: px(24) },
  found: { padding: px(16) },
  panel: { padding: px(12) },
});
