import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation, ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Avatar, Button, ScrollView, Text } from '#/kit';
import { getCardsInfo, postCardsInfo } from '#/screens/member/requests/giftCards';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { px } from '#/theme';
import { Envelope } from './Envelope';
import { useOpening } from './useOpening';

/** A week card that somebody has given to the user: opening its envelope begins the membership. */
export function EnvelopeCard({ route }: ScreenProps<'MemberStack', { cardId: Id }>) {
  const { cardId = '' } = route.params ?? {};
  const navigation = useNavigation<Navigation<'MemberStack'>>();
  const card = useRequest(getCardsInfo, [cardId]);
  const opening = useOpening();
  const claiming = useAction(() => postCardsInfo({ cardId }), {
    success: '领取成功',
    next() {
      userStore.setState({ isVip: true }); // otherwise it is loaded only when the app starts
      opening.start();
    },
  });
  return (
    <Container backgroundColor="#f5f5f5">
      <Loaded request={card}>
        {({ user, days, endTime, accId }) => (
          <ScrollView contentContainerStyle={styles.page}>
            <View style={styles.giver}>
              {user.avatar !== '' && <Avatar uri={user.avatar} size={40} />}
              <Text fontSize={18} fontWeight="bold" numberOfLines={1} style={styles.name}>
                {user.name}
              </Text>
            </View>
            <Text variant="p0">送你栖果会员周卡({days}天)</Text>
            <Envelope
              card={{ days, endTime, accId }}
              opening={opening}
              isBusy={claiming.isBusy}
              onPress={() => void claiming.run()}
            />
            {opening.isOpened && <Button title="查看会员特权" onPress={() => navigation.push('MemberCenter')} />}
            <View style={styles.rules}>
              {rules.map((rule) => (
                <Text key={rule} variant="p2" color="gray300">
                  {rule}
                </Text>
              ))}
            </View>
          </ScrollView>
        )}
      </Loaded>
    </Container>
  );
}

const rules = [
  '领取须知：',
  '1.该礼品卡仅限非会员会员用户使用,且每人每月最多领取1张;',
  '2.单个用户每月仅可领取1次,不能重复领取或叠加加为商业化。',
];

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: px(12), padding: px(16) },
  giver: { flexDirection: 'row', alignItems: 'center', gap: px(10) },
  name: { flexShrink: 1 },
  rules: { alignSelf: 'stretch', gap: px(6), marginTop: 40 },
});
