import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Button, Empty, Icon, Text } from '#/kit';
import { getFormInfo, getSubmitStatus } from '#/screens/form/requests';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { parseTime } from '#/utils/dates';

/** Shown instead of a form that can be submitted only once and that the user has already submitted. */
export function SubmitSuccessScreen({ route, navigation }: ScreenProps<'FormStack', { instanceId: Id }>) {
  const { instanceId = '' } = route.params ?? {};
  const userId = userStore((user) => user.userId);
  const status = useRequest(getSubmitStatus, [instanceId]);
  useTitle(useRequest(getFormInfo, [instanceId]).data?.instanceName);
  return (
    <Container>
      <Loaded request={status}>
        {({ isSubmit, lastTime }) =>
          isSubmit !== 1 ? (
            <Empty />
          ) : (
            <View style={styles.page}>
              <Icon name="check-circle-fill" size={px(100)} color={themeColors.primary200} />
              <View style={styles.texts}>
                <Text variant="p1">{`你已经在 ${parseTime(lastTime, '{y}-{m}-{d} {h}:{i}') ?? ''} 提交`}</Text>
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
          )
        }
      </Loaded>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: px(24), paddingTop: px(80), paddingHorizontal: px(16) },
  texts: { alignItems: 'center', gap: px(8) },
});
