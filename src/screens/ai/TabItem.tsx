import { Image, StyleSheet, View } from 'react-native';
import { aiImages } from '#/assets/images/ai';
import { Loaded } from '#/components/requests/Loaded';
import { Card, ScrollView, Text } from '#/kit';
import { px } from '#/theme';
import { isInCategory } from './isInCategory';
import { Robots } from './Robots';
import { useRobots } from './useRobots';

type Props = { title: string; aiType: number };

/** The assistants of one category. */
export function TabItem({ title, aiType }: Props) {
  const robots = useRobots();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Card style={styles.card}>
        <View style={styles.head}>
          <Image source={aiImages.writeBlue} style={styles.pen} />
          <Text role="heading" variant="h2">
            {aiType === 0 ? '老师办公助手' : title}
          </Text>
        </View>
        <Loaded request={robots} isSmall>
          {(all) => <Robots robots={all.filter((robot) => isInCategory(robot, aiType))} />}
        </Loaded>
      </Card>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: px(16), paddingBottom: px(24) },
  card: { gap: px(12), padding: px(12) },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(6) },
  pen: { width: px(20), height: px(20) },
});
