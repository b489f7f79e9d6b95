import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Button, Icon, Text } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { parseTime } from '#/utils/dates';

/** `submitTime` is in seconds. */
type Params = { instanceId: Id; instanceName: string; submitTime: number };

/** Stands in place of a form that the user has handed in and that takes one answer. */
export function SubmitSuccessScreen({ route, navigation }: ScreenProps<'FormStack', Params>) {
  const { instanceId, instanceName, submitTime } = route.params ?? {};
  const userId = userStore((user) => user.userId);
  useTitle(instanceName);
  return (
    <Container>
      <View style={styles.page}>
        <Icon name="check-circle-fill" size={px(100)} color={themeColors.primary200} />
        <View style={styles.texts}>
          <Text variant="p1">{`你已经在 ${parseTime(submitTime, '{y}-{m}-{d} {h}:{i}') ?? ''} 提交`}</Text>
          <Text variant="p2" color="gray300">
            当前不允许重复提交
          </Text>
        </View>
        <Button
          type="secondary"
          title="查看已提交记录"
          onPress={() => navigation.navigate('SubmitRecordScreen', { instanceId, userId })}
        />
      </View>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: px(24), paddingTop: px(80), paddingHorizontal: px(16) },
  texts: { alignItems: 'center', gap: px(8) },
});
