/*
 * Draws tabs whose titles and number depend on state, and logs each page as it mounts. A route's
 * key picks its scene and is the name written to the log, while buttons inside the scenes change
 * the state that the routes are built from.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TabBarCustom } from '#/components/controls/TabBarCustom/scrollable';
import { Container } from '#/components/page/Container';
import { Button, Empty, TabView, Text, TextInput } from '#/kit';
import { px } from '#/theme';

/** Titles with a count, a tab that is added later, tabs within a tab, and a log of the pages that have been mounted. */
export function TabsPage() {
  const [unread, setUnread] = useState(3);
  const [canReview, setCanReview] = useState(false);
  const [mounted, setMounted] = useState('');
  // Builds on the latest text, so pages that mount together don't overwrite each other's entry.
  const add = (name: string) => setMounted((before) => `${before} ${name}`);

  // The review tab is inserted before the drafts, which moves them from index 2 to 3. Their key
  // stays the same, as does that of `school` when its count changes.
  const routes = [
    { key: 'mine', title: '我发布的' },
    { key: 'school', title: `未读(${unread})` },
    ...(canReview ? [{ key: 'review', title: '待审核' }] : []),
    { key: 'drafts', title: '草稿' },
  ];
  const scenes: Record<string, ReactNode> = {
    mine: <Button title="读一条" onPress={() => setUnread(unread - 1)} />,
    school: <Categories />,
    review: <Text variant="p2">没有要审核的</Text>,
    drafts: (
      <>
        <TextInput boxed placeholder="写点什么，换页以后还在" />
        <Button title="获得审核权限" onPress={() => setCanReview(true)} />
      </>
    ),
  };
  return (
    <Container>
      <Text variant="p3" color="gray300" style={styles.log}>{`打开过：${mounted}`}</Text>
      <TabView routes={routes} renderScene={({ key }) => <Page onMount={() => add(key)}>{scenes[key]}</Page>} />
    </Container>
  );
}

/**
 * Calls `onMount` once per mount and ignores later versions of it. React takes what it returns as
 * the cleanup, so it must return nothing or a function.
 */
function Page({ onMount, children }: { onMount: () => void; children: ReactNode }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page
  useEffect(onMount, []);
  return <View style={styles.page}>{children}</View>;
}

const categories = ['全部', '春天', '运动会', '安全', '入园', '毕业季'].map((title) => ({ key: title, title }));

/**
 * `initialTab` has to match a key, which here is the title. The negative margin cancels the px(16)
 * padding of the surrounding `Page`, so the inner tabs span the full width.
 */
function Categories() {
  return (
    <TabView
      routes={categories}
      initialTab="春天"
      swipeEnabled={false}
      renderTabBar={(props) => <TabBarCustom {...props} scrollEnabled />}
      renderScene={({ title }) => <Empty emptyText={`${title}还没有模板`} />}
      style={{ marginHorizontal: px(-16) }}
    />
  );
}

const styles = StyleSheet.create({
  log: { paddingVertical: px(8), textAlign: 'center' },
  page: { flex: 1, gap: px(12), padding: px(16) },
});
