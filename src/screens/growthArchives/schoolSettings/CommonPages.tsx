import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Picture, Pressable, ScrollView, Switch, Text } from '#/kit';
import { type CommonPage, instPageEnable, instPageInfo } from '#/screens/growthArchives/requests/schoolPages';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { pageCard } from './pageCard';
import { pageKinds, sortPages } from './pageKinds';

/** The pages that all archives share, each with a switch that shows it in them. */
export function CommonPages({ semesterId }: { semesterId: Id }) {
  const pages = useRequest(instPageInfo, [{ semesterId }]);
  return (
    <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
      <View style={styles.head}>
        <Text variant="h2">通用页显示设置</Text>
        <Text variant="p3" color="gray300">
          打开开关页面显示在所有幼儿档案内
        </Text>
      </View>
      <Loaded request={pages}>
        {(all) => (
          <View style={pageCard.grid}>
            {sortPages(all).map((page) => (
              <PageCard key={page.type} semesterId={semesterId} page={page} answeredAt={pages.answeredAt} />
            ))}
          </View>
        )}
      </Loaded>
    </ScrollView>
  );
}

type CardProps = { semesterId: Id; page: CommonPage; answeredAt: number };

function PageCard({ semesterId, page: { type, title, display }, answeredAt }: CardProps) {
  const navigation = useNavigation<Navigation<'GrowthArchivesStack'>>();
  const kind = pageKinds[type];
  const switching = useAction((enable: 0 | 1) => instPageEnable({ semesterId, type, enable }));
  const [isShown = display] = switching.sentArgs(answeredAt) ?? [];
  return (
    <View style={pageCard.card}>
      <Pressable aria-label={title} onPress={() => kind?.open(navigation.navigate)} style={styles.page}>
        <Picture uri={kind?.picture} style={pageCard.picture} />
        <View style={styles.caption}>
          <Text variant="p3" color="white" textAlign="center" numberOfLines={2}>
            {title}
          </Text>
        </View>
      </Pressable>
      <View style={styles.switch}>
        <Switch aria-label={`显示${title}`} value={isShown === 1} onChange={(isOn) => switching.run(isOn ? 1 : 0)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: px(4), padding: px(16) },
  page: { flex: 1 },
  caption: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingVertical: px(5),
    paddingHorizontal: px(6),
    backgroundColor: 'rgba(0, 0, 0, .45)',
  },
  switch: { position: 'absolute', top: px(6), right: px(6) },
});
