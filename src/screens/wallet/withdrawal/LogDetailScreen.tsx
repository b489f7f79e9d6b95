import { type ComponentProps, useRef } from 'react';
import { type ScrollViewInstance, StyleSheet } from 'react-native';
import { Button, OutlinedButton } from '#/components/controls/Button';
import { usePrinting } from '#/components/documents/usePrinting';
import { useSharing } from '#/components/documents/useSharing';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { openWebAddress } from '#/device/openOutside';
import { ListSection, ScrollView, Text, toast } from '#/kit';
import { PERSONAL } from '#/screens/wallet/accountTypes';
import { RecordLine } from '#/screens/wallet/RecordLine';
import { withdrawDetail } from '#/screens/wallet/requests/withdrawal';
import { settings } from '#/settings';
import { px, themeColors } from '#/theme';
import { parseTime } from '#/utils/dates';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { moneyToChinese } from '#/utils/moneyToChinese';
import { AttachmentCard } from './AttachmentCard';
import { savedAttachments } from './attachments';
import { rejectionNote } from './rejectionNote';
import { withdrawalSlip } from './withdrawalSlip';
import { REJECTED, stateFilter } from './withdrawalStatus';

type Params = { tradeNo: string };

/** One withdrawal: its status, its documents, and the slip to print. */
export function LogDetailScreen({ route }: ScreenProps<'WalletStack', Params>) {
  const { tradeNo = '' } = route.params ?? {};
  const request = useRequest(withdrawDetail, [{ tradeNo }]);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={request}>{(record) => <Withdrawal record={record} reload={request.reload} />}</Loaded>
    </Container>
  );
}

function Withdrawal({ record, reload }: ComponentProps<typeof AttachmentCard>) {
  const { tradeNo, status, bankInfo } = record;
  const arrival = convertPriceFromCentToYuan(record.arrivalAmount);
  const slip = () => withdrawalSlip(record);
  const printing = usePrinting(slip);
  const sharing = useSharing(`提现单${tradeNo}`, slip);

  const page = useRef<ScrollViewInstance>(null);
  // Scrolls to the end if documents are missing there; not for a rejected withdrawal, which has its reason at the top.
  const hasToScroll = useRef(status !== REJECTED && !savedAttachments(record.attachments));
  const scrollToDocuments = () => {
    if (hasToScroll.current) page.current?.scrollToEnd({ animated: true });
    hasToScroll.current = false;
  };
  return (
    <>
      <ScrollView ref={page} onContentSizeChange={scrollToDocuments} contentContainerStyle={styles.page}>
        <ListSection>
          <RecordLine label="提现单号" value={tradeNo} />
          <RecordLine label="申请时间" value={parseTime(record.createTime)} />
          <RecordLine
            label="审核状态"
            value={stateFilter(status).text}
            color={status === REJECTED ? themeColors.dangerColor : undefined}
          />
          {status === REJECTED && (
            <RecordLine
              label="审核未通过说明"
              value={rejectionNote(record)}
              color={themeColors.dangerColor}
              copied="驳回原因已复制"
            />
          )}
          <RecordLine label="学校" value={record.instName} />
          <RecordLine label="提现金额" value={arrival} />
          <RecordLine label="大写" value={moneyToChinese(arrival)} />
        </ListSection>
        {bankInfo?.type === PERSONAL && (
          <ListSection title="个税申报信息">
            <RecordLine label="手机号码" value={bankInfo.mobile} />
            <RecordLine label="身份证号" value={bankInfo.idCard} />
          </ListSection>
        )}
        <ListSection title="银行卡信息">
          <RecordLine label="开户名" value={bankInfo?.userName} />
          <RecordLine label="开户行名称" value={bankInfo?.bankName} />
          <RecordLine label="支行行号" value={bankInfo?.bankNo} />
          <RecordLine label="卡号" value={bankInfo?.cardNo} />
        </ListSection>
        <AttachmentCard record={record} reload={reload} />
        <Tip isPersonal={bankInfo?.type === PERSONAL} />
      </ScrollView>
      <BottomBar>
        <OutlinedButton title="下载提现单" loading={sharing.isBusy} onPress={sharing.run} />
        <Button title="打印提现单" disabled={printing.isBusy} onPress={printing.run} />
      </BottomBar>
    </>
  );
}

/** A hint about the documents. */
const Tip = ({ isPersonal }: { isPersonal: boolean }) =>
  isPersonal ? (
    <Text variant="p3" color="gray300" style={styles.tip}>
      提示：若提现申请,签约名字与收款名字不一致时,需要附上收款委托书。点击下载
      <Text role="link" variant="p3" color="accentText" onPress={openLetter}>
        《收款委托书》
      </Text>
      同时收款委托书可在授权有效期内重复使用。
    </Text>
  ) : (
    <Text variant="p3" color="gray300" style={styles.tip}>
      提示：若提现单的发票是纸质发票，则需要将纸质发票和纸质提现单一同寄回公司；
      若提现单的发票是电子发票，则不需要把纸质发票和纸质提现单寄回公司。
    </Text>
  );

const openLetter = () =>
  void openWebAddress(settings.entrustmentLetter).catch(() => toast.middle('文件打开失败，请稍后再试'));

const styles = StyleSheet.create({
  page: { paddingBottom: px(24) },
  tip: { margin: px(16), lineHeight: px(20) },
});
