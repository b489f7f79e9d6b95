import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { confirm, Pressable, Text } from '#/kit';
import { getVipMember } from '#/services/requests/member';
import { px, themeColors } from '#/theme';

/** Shows whether the membership renews automatically, and lets the user cancel that. */
export function AutoRenewalScreen() {
  const navigation = useNavigation<Navigation<'MemberStack'>>();
  const member = useRequest(getVipMember, []);
  const cancel = async () => {
    const isSure = await confirm({
      title: '提示',
      content: '确认取消自动续费？',
      confirmText: '确认',
      cancelText: '再想想',
    });
    if (isSure) navigation.push('QuestionnaireScreen', { title: '问卷调查' });
  };
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={member}>
        {({ isAutoRenewal }) => (
          <View style={styles.page}>
            <View style={styles.row}>
              {isAutoRenewal === 1 ? (
                <Pressable onPress={() => void cancel()} style={styles.cancel}>
                  <Text variant="p0">取消自动续费</Text>
                </Pressable>
              ) : (
                <Text variant="p0" color="gray400">
                  当前未开通自动续费
                </Text>
              )}
            </View>
            <View style={styles.notes}>
              <Text variant="h3">服务说明：</Text>
              {notes.map((note) => (
                <Text key={note} variant="p2" color="gray400">
                  - {note}
                </Text>
              ))}
            </View>
          </View>
        )}
      </Loaded>
    </Container>
  );
}

const notes = [
  '开通本服务后，将在订阅到期前1天为您自动续费，续费成功后将自动延长对应的有效期；',
  '续费商品类型以您开通连续续费的商品类型为准；',
  '取消自动续费后，不影响您当月已生效的会员权益。',
];

const styles = StyleSheet.create({
  page: { gap: px(16), paddingTop: px(12) },
  row: { justifyContent: 'center', minHeight: px(52), paddingHorizontal: px(16), backgroundColor: '#fff' },
  cancel: { justifyContent: 'center', minHeight: px(52) },
  notes: { gap: px(8), paddingHorizontal: px(16) },
});
