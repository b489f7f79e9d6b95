import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Button, Card, RadioList, ScrollView, Text, toast } from '#/kit';
import { getContractAuthLink, getContractDetail, type Subject } from '#/screens/contract/requests';
import type { Id } from '#/services/serviceAddresses';
import { settings } from '#/settings';
import { hairlineWidth, px, themeColors } from '#/theme';
import { brandName } from '#/utils/build';
import { ContractPreview } from './ContractPreview';
import { SigningStep } from './SigningStep';

const subjects = [
  { label: '学校', value: 1 },
  { label: '个人', value: 2 },
] as const;

/** How long a contract is read before it can be signed, in seconds. */
const READING_TIME = 10;

/**
 * Signing with real-name verification: choose who signs, verify the name, then sign. The last two steps take place on web pages
 * of the e-sign service.
 */
export function SigningContractScreen({ route }: ScreenProps<'ContractStack', { id: Id }>) {
  const { id = '' } = route.params ?? {};
  const [subject, setSubject] = useState<Subject>(2);
  const [secondsLeft, setSecondsLeft] = useState(READING_TIME);
  const [isReading, setIsReading] = useState(false);
  const auth = useRequest(getContractAuthLink, [{ type: subject }]);
  const contract = useRequest(getContractDetail, [{ id }]);

  const choose = (next: Subject) => {
    setSubject(next);
    setSecondsLeft(READING_TIME);
  };
  // The link may still be loading, or may have failed to load: then a press loads it first.
  const verification = useAction(async () => auth.data ?? (await auth.reload()) ?? false, {
    opens: ({ isAuth, url }) =>
      !isAuth && navigate('CommonStack', { screen: 'WebViewScreen', params: { title: '实名认证', link: url } }),
  });
  const openContract = async () => {
    // Load it again: the platform may have learned of the verification only after the user came back.
    const known = auth.data?.isAuth ? auth.data : await auth.reload();
    if (known?.isAuth) setIsReading(true);
    else if (known) toast.middle('请先完成实名认证');
  };
  const countDown = useCallback(() => setSecondsLeft((left) => left - 1), []);
  const sign = (link: string) => {
    setIsReading(false);
    navigate('CommonStack', { screen: 'WebViewScreen', params: { title: '签署合同', link } });
  };

  return (
    <Container backgroundColor={themeColors.gray50}>
      <ScrollView contentContainerStyle={styles.page}>
        <Card style={styles.card}>
          <Text variant="p1">合同签署发起方：{settings.contractPartyB.companyName}</Text>
          <Text variant="p1">合同标题：“{brandName}”系统平台服务合同</Text>
        </Card>
        <SigningStep number={1} title="选择主体" warning="注意：签署的形式需要和打款的主体形式一致">
          <RadioList options={subjects} value={subject} onChange={choose} />
        </SigningStep>
        <SigningStep number={2} title="实名认证" warning="注意：完成实名认证后，再点击返回申请合同">
          {auth.data?.isAuth ? (
            <Done text="您已实名" />
          ) : (
            <Button
              type="secondary"
              title="点击进入实名认证"
              loading={verification.isBusy}
              onPress={() => void verification.run()}
            />
          )}
        </SigningStep>
        <SigningStep number={3} title="签署合同">
          {contract.data?.status === 1 ? (
            <Done text="您已签署合同" />
          ) : (
            <Button
              title="立即签署合同"
              loading={!contract.data && contract.isLoading}
              onPress={() => void openContract()}
            />
          )}
        </SigningStep>
      </ScrollView>
      <ContractPreview
        isOpen={isReading}
        onClose={() => setIsReading(false)}
        contractId={id}
        subject={subject}
        secondsLeft={secondsLeft}
        onSecond={countDown}
        onSign={sign}
      />
    </Container>
  );
}

/** Replaces the button of a step that is done. */
const Done = ({ text }: { text: string }) => (
  <View style={styles.done}>
    <Text variant="p1" color="accentText">
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  page: { gap: px(12), padding: px(12) },
  card: { gap: px(8) },
  done: {
    alignItems: 'center',
    paddingVertical: px(8),
    borderWidth: hairlineWidth,
    borderColor: themeColors.primary200,
    borderRadius: px(8),
  },
});
