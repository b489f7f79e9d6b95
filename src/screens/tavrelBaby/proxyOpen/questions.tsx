import { StyleSheet, View } from 'react-native';
import { confirm, ScrollView, Text } from '#/kit';
import { px } from '#/theme';
import { dayOf } from '#/utils/dates';
import { calculatePrice } from '#/utils/money';
import type { Duration } from './duration';
import type { ProxyOpenSelection } from './lines';

/** Asks whether to go on without the people whose service would end later than the school's own. */
export const confirmWithout = (people: readonly ProxyOpenSelection[], schoolEnd: number) =>
  confirm({
    title: '提示',
    content: (
      <View style={styles.summary}>
        <Names people={people} />
        <Text variant="p2">{`开通时长超出园所到期日期（${dayOf(schoolEnd)}），将不进行开通，是否确认继续？`}</Text>
      </View>
    ),
    confirmText: '继续',
    cancelText: '再看看',
  });

export const confirmOpening = (people: readonly ProxyOpenSelection[], { name, price }: Duration) =>
  confirm({
    title: '开通视频在线服务提示',
    content: (
      <View style={styles.summary}>
        <Text variant="p2">{`确认开通人员（${people.length}人）:`}</Text>
        <View style={styles.chosen}>
          <Names people={people} />
        </View>
        <Text variant="p2">{`开通套餐：${name}`}</Text>
        <Text variant="p2">{`订单金额：${calculatePrice(price, people.length)}元`}</Text>
      </View>
    ),
  });

/** The names scroll: thousands of people may be chosen, and the question has to stay visible. */
const Names = ({ people }: { people: readonly ProxyOpenSelection[] }) => (
  <ScrollView nestedScrollEnabled style={styles.people}>
    <Text variant="p2" color="dangerColor">
      {people.map(nameOf).join('，')}
    </Text>
  </ScrollView>
);

const nameOf = ({ studentName, parentName }: ProxyOpenSelection) =>
  parentName ? `学生${studentName}家长${parentName}` : studentName;

const styles = StyleSheet.create({
  summary: { alignSelf: 'stretch', gap: px(8) },
  chosen: { minHeight: 100 },
  people: { maxHeight: 300 },
});
