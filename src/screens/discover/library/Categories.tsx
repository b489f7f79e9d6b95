import { StyleSheet, View } from 'react-native';
import { Card, Empty, Picture, Pressable, ScrollView, Text } from '#/kit';
import { emptyPicture } from '#/screens/discover/emptyPicture';
import type { NavColumn } from '#/screens/discover/requests';
import { useOpenPage } from '#/screens/discover/useOpenPage';
import { px, unitWidth } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = { group?: NavColumn; coinEnabled: boolean };

/** The categories of a library group, in sections if the first category has children. */
export function Categories({ group, coinEnabled }: Props) {
  const categories = group?.children ?? [];
  const isDivided = Boolean(categories[0]?.children?.length);
  if (!group || categories.length === 0) return <Empty customImg={emptyPicture} style={styles.page} />;
  return (
    <ScrollView showsVerticalScrollIndicator={false} style={styles.page} contentContainerStyle={styles.sections}>
      {isDivided ? (
        categories.map((section) => (
          <Card key={section.navId} style={styles.card}>
            <Text role="heading" variant="h3">
              {section.title}
            </Text>
            {section.children?.length ? <Cells parent={section} coinEnabled={coinEnabled} /> : <Empty />}
          </Card>
        ))
      ) : (
        <Card style={styles.card}>
          <Cells parent={group} coinEnabled={coinEnabled} />
        </Card>
      )}
    </ScrollView>
  );
}

function Cells({ parent, coinEnabled }: { parent: NavColumn; coinEnabled: boolean }) {
  const openPage = useOpenPage(coinEnabled);
  const { navId, title } = parent;
  const children = parent.children ?? [];
  return (
    <View style={styles.cells}>
      {children.map((category, navIndex) => (
        <Pressable
          key={category.navId}
          role="link"
          onPress={() => openPage('CategoryDetailScreen', { navIndex, navId, title }, { childTabsData: children })}
          style={styles.cell}
        >
          <Picture uri={imageThumbnail(category.cover, 2 * SIDE, 2 * SIDE)} width={SIDE} height={SIDE} radius={px(8)} />
          <Text variant="p4" numberOfLines={2} textAlign="center">
            {category.title}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const SIDE = 130 * unitWidth;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F7F9FF' },
  sections: { gap: px(10), padding: px(10) },
  card: { gap: px(10), padding: px(8), borderRadius: px(8) },
  cells: { flexDirection: 'row', flexWrap: 'wrap', rowGap: px(12) },
  cell: { width: '33.3%', alignItems: 'center', gap: px(4), paddingHorizontal: px(3) },
});
