import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { navigate } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { useRequest } from '#/components/requests/useRequest';
import { CheckMark, KeyboardScrollView, ListRow, ListSection, Pressable, Text, TextItem } from '#/kit';
import { PERSONAL } from '#/screens/wallet/accountTypes';
import { getBankDetail } from '#/screens/wallet/requests/bankCards';
import { type Id, webUrl } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { brandName } from '#/utils/build';
import { cardProblem, emptyCard, formOf } from './cardForm';
import { SendCode } from './SendCode';
import { useCardSaving } from './useCardSaving';

type Params = {
  /** One of `accountTypes`; ignored for a stored card, which has its own. */
  type: number;
  /** Left out for a new card. */
  id: Id;
  /** Called with the id of the added card. */
  onBound: (bankId: Id) => void;
};

/** Adds a bank card for withdrawals, or edits one. The user confirms it with a code that is sent by SMS. */
export function PersonalAccountScreen({ route }: ScreenProps<'WalletStack', Params>) {
  const { type: typeOfNew = PERSONAL, id, onBound } = route.params ?? {};
  const stored = useRequest(getBankDetail, [{ bankId: id ?? '' }], { when: id !== undefined, hold: 'page' }).data;
  const type = stored?.type ?? typeOfNew;
  const ownMobile = userStore((user) => user.mobile);
  const [isAgreed, setIsAgreed] = useState(false);
  const save = useCardSaving(type, id);
  const { record, text, submit } = useRecordForm({
    empty: emptyCard,
    record: id === undefined ? undefined : { question: getBankDetail, args: [{ bankId: id }], read: formOf },
    check: (form) => cardProblem(form, { type, isNew: id === undefined, isAgreed, ownMobile }),
    save,
    creates: false, // `save` finds a card that has been added already
    unsaved: '银行卡尚未提交',
    success: '提交成功',
    next: (bankId) => bankId !== undefined && onBound?.(bankId),
    closes: true,
  });
  useTitle(type === PERSONAL ? '个人账户' : '对公账户');

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={record}>
        {() => (
          <KeyboardScrollView contentContainerStyle={{ paddingBottom: px(24) }}>
            <ListSection title="银行卡信息">
              <TextItem
                isRequired
                isWrapped
                title="开户名"
                placeholder="请输入账户名"
                maxLength={30}
                {...text('userName')}
              />
              <TextItem
                isRequired
                isWrapped
                title="开户行名称"
                placeholder="请输入开户行名称"
                maxLength={30}
                {...text('bankName')}
              />
              <TextItem
                isRequired
                title="支行行号"
                placeholder="请输入支行行号"
                maxLength={12}
                {...text('interBankNo')}
              />
              <TextItem isRequired title="卡号" placeholder="请输入卡号" maxLength={30} {...text('bankNo')} />
            </ListSection>
            {type === PERSONAL && (
              <ListSection title="个税申报">
                <TextItem
                  isRequired
                  title="手机号码"
                  placeholder="请输入手机号"
                  keyboardType="number-pad"
                  maxLength={11}
                  {...text('mobile')}
                />
                <TextItem
                  isRequired
                  title="身份证号"
                  placeholder="请输入身份证号码"
                  maxLength={30}
                  {...text('idCard')}
                />
              </ListSection>
            )}
            <ListSection title="当前账户验证">
              <ListRow
                isRequired
                title="手机号码"
                description={ownMobile || '请输入手机号'}
                right={<SendCode mobile={ownMobile} />}
              />
              <TextItem isRequired title="验证码" placeholder="请输入验证码" maxLength={8} {...text('code')} />
            </ListSection>
            <View style={styles.foot}>
              <Button title="确认提交" onPress={submit} />
              <View style={styles.agreement}>
                <CheckMark
                  isChecked={isAgreed}
                  onPress={() => setIsAgreed(!isAgreed)}
                  size={px(18)}
                  label="我已经阅读"
                />
                <Pressable role="link" hitSlop={12} onPress={openAgreement} style={styles.link}>
                  <Text variant="p2" color="accentText">{`《${brandName}绑卡协议》`}</Text>
                </Pressable>
                <Text variant="p2" onPress={() => setIsAgreed(!isAgreed)}>
                  规则
                </Text>
              </View>
            </View>
          </KeyboardScrollView>
        )}
      </Loaded>
    </Container>
  );
}

const openAgreement = () =>
  navigate('CommonStack', {
    screen: 'WebViewScreen',
    params: { title: `${brandName}绑卡协议`, link: webUrl`/content/bindCard-agreement` },
  });

const styles = StyleSheet.create({
  foot: { gap: px(16), marginTop: px(24), marginHorizontal: px(16) },
  agreement: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  link: { flexShrink: 1 },
});
