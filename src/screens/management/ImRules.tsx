import { StyleSheet, View } from 'react-native';
import { Text } from '#/kit';
import { px } from '#/theme';

/** What the platform allows and does with chat groups. */
export function ImRules() {
  return (
    <View style={styles.rules}>
      <Text role="heading" variant="p2" color="gray500" fontWeight="bold">
        规则说明：
      </Text>
      {rules.map(({ title, lines, isWarning }) => (
        <View key={title} style={styles.rule}>
          <Text variant="p3" color="gray500">
            {title}
          </Text>
          {lines.map((line) => (
            <Text key={line} variant="p3" color={isWarning ? 'dangerColor' : 'gray400'}>
              {line}
            </Text>
          ))}
        </View>
      ))}
    </View>
  );
}

const rules: { title: string; lines: string[]; isWarning?: boolean }[] = [
  {
    title: '1. 群容量和建群数量限制',
    lines: ['• 每个群的最大容量为 500 人。', '• 每个人最多可以加入 3000 个群聊。'],
  },
  {
    title: '2. 群类型',
    lines: [
      '• 班级群：以班级为单位创建，班级内的老师和学生家长都会被自动加入。',
      '• 家庭群：以学生为单位创建，学生的家长以及班级老师都会被自动加入。',
    ],
  },
  {
    title: '3. 自动加入群聊的老师',
    lines: ['该项设置可以指定不在班级内的老师默认加入班级群或学生家庭群，以便对群聊进行有效的管理和监控。'],
  },
  {
    title: '4. 操作限制',
    lines: ['• 聊天功能开关：每 24 小时内只可进行一次操作。', '• 自动建群功能：每 24 小时内只可进行一次操作。'],
  },
  {
    title: '5. 注意事项',
    lines: ['关闭聊天、自动创建班级群或学生家庭群功能，相应的群聊将会被解散，所有成员将被移出群聊，请谨慎操作。'],
    isWarning: true,
  },
];

const styles = StyleSheet.create({
  rules: { gap: px(12), padding: px(16), paddingHorizontal: px(28) },
  rule: { gap: px(4) },
});
