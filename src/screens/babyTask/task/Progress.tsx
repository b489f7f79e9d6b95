import { useNavigation } from '@react-navigation/native';
import { Image, StyleSheet, View } from 'react-native';
import { babyTaskImages } from '#/assets/images/babyTask';
import type { Navigation } from '#/components/navigation/routes';
import { Arrow, Card, Icon, Pressable, Text } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { columnWidth, px, unitWidth } from '#/theme';
import { card } from './card';

type Props = { taskId: Id; finishNum?: number; needClockinNum?: number };

/** The progress of a parent's child: a star for each check-in, or one large picture if the task needs only one. */
export function Progress({ taskId, finishNum = 0, needClockinNum = 0 }: Props) {
  const { navigate } = useNavigation<Navigation<'BabyTaskStack'>>();
  const isSingle = needClockinNum === 1;
  return (
    <Card style={[card, isSingle && styles.single]}>
      <View style={styles.head}>
        <Text variant="h2" style={styles.title}>
          我的任务进度
        </Text>
        <Pressable
          aria-label="查看我的打卡"
          hitSlop={12}
          onPress={() => navigate('MySubmitListScreen', { taskId })}
          style={styles.count}
        >
          <Text variant="p2" color="gray300">
            {finishNum}/{needClockinNum}
          </Text>
          <Arrow />
        </Pressable>
      </View>
      {isSingle ? (
        <Image source={finishNum ? babyTaskImages.taskFinish : babyTaskImages.taskUnFinish} style={styles.picture} />
      ) : (
        <View style={styles.stars}>
          {Array.from({ length: needClockinNum }, (_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a star has no id but its position
            <View key={index} style={styles.star}>
              <Icon name="star-fill" size={px(22)} color={index < finishNum ? '#ffda27' : '#ebebeb'} />
            </View>
          ))}
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  single: { backgroundColor: '#eefbf6' },
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  count: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
  picture: { alignSelf: 'center', width: 240 * unitWidth, height: 240 * unitWidth },
  stars: { flexDirection: 'row', flexWrap: 'wrap', marginTop: px(8) },
  star: { width: columnWidth(10), alignItems: 'center', paddingVertical: px(4) },
});
