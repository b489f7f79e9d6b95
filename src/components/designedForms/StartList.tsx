import { StyleSheet, View } from 'react-native';
import { Card, Empty, Grid, GridEntry, ScrollView, Text } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { FormIcon } from './FormIcon';

type Item = { id: Id; name: string; iconUrl?: string };
type Kind = { name: string; items: readonly Item[] };

type Props = { kinds: readonly Kind[]; empty: string; onPress: (item: Item) => void };

/** The forms or templates that the user can start with, grouped by kind, each with an icon and a name. */
export function StartList({ kinds, empty, onPress }: Props) {
  if (kinds.length === 0) return <Empty emptyText={empty} />;
  const keys = keysOf(kinds.map(({ name }) => name));
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: px(16) }}>
      {kinds.map(({ name, items }, index) => (
        <View key={keys[index]} style={styles.section}>
          <Text role="heading" variant="h2">
            {name}
          </Text>
          <Card style={styles.card}>
            {items.length === 0 && (
              <Text variant="p2" color="gray300" textAlign="center" style={{ padding: px(16) }}>
                暂无数据
              </Text>
            )}
            <Grid>
              {items.map((item) => (
                <GridEntry
                  key={item.id}
                  title={item.name}
                  picture={<FormIcon uri={item.iconUrl} size={48} />}
                  onPress={() => onPress(item)}
                />
              ))}
            </Grid>
          </Card>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  section: { gap: px(8), marginTop: px(16), marginHorizontal: px(12) },
  card: { padding: px(8) },
});
