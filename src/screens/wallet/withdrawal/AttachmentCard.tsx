import { Image, StyleSheet, View } from 'react-native';
import { walletImages } from '#/assets/images/wallet';
import { Button } from '#/components/controls/Button';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { checkUnchanged } from '#/components/requests/checkUnchanged';
import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { ListSection, Pressable, Spinner, Text, toast } from '#/kit';
import { accountWithdrawAttach, type WithdrawalRecord, withdrawDetail } from '#/screens/wallet/requests/withdrawal';
import { Thumbnails } from '#/screens/wallet/Thumbnails';
import { px, unitWidth } from '#/theme';
import { attachmentsToSend, type Kind, kindsFor, savedAttachments } from './attachments';
import { useAttachments } from './useAttachments';

type Props = {
  record: WithdrawalRecord;
  /** Loads the record again before saving, which is final. */
  reload: () => Promise<WithdrawalRecord | undefined>;
};

const names: Record<Kind, string> = { withdrawal: '提现单', bill: '发票', entrustedLetter: '委托书' };

/** The documents of a withdrawal. They can be saved only once, and are read-only after that. */
export function AttachmentCard({ record, reload }: Props) {
  const { tradeNo, bankInfo } = record;
  const kinds = kindsFor(bankInfo?.type);
  const saved = savedAttachments(record.attachments);
  const { documents, isChanged, isUploading, of } = useAttachments();
  useUnsavedChanges(!saved && (isChanged || isUploading), '附件尚未保存');

  const { updateCache } = useAnswerCache();
  const saving = useAction(
    async () => {
      await checkUnchanged({ data: record, reload }, ({ attachments }) => savedAttachments(attachments));
      const attachments = attachmentsToSend(documents, kinds);
      await accountWithdrawAttach({ tradeNo, attachments });
      return attachments;
    },
    {
      success: '保存成功',
      blocksPage: true,
      // Shows them as saved at once, even if the record can't be loaded again.
      updatesCache: (attachments) =>
        updateCache(withdrawDetail, (one) => (one.tradeNo === tradeNo ? { ...one, attachments } : one)),
    },
  );
  const saveImage = () => {
    const missing = kinds.find((kind) => documents[kind].length === 0);
    if (missing) return toast.middle(`请上传${names[missing]}`);
    return void saving.run();
  };

  return (
    <ListSection title="注意：保存后不可更改">
      {kinds.map((kind) => {
        const { hasRoom, isUploading, add, remove } = of(kind);
        return (
          <View key={kind} style={styles.kind}>
            <Text variant="p2">
              {kind !== 'entrustedLetter' && <Text color="dangerColor">* </Text>}上传{names[kind]}
            </Text>
            <Thumbnails name={names[kind]} pictures={(saved ?? documents)[kind]} onRemove={saved ? undefined : remove}>
              {!saved && hasRoom && (
                <Pressable aria-label={`上传${names[kind]}`} disabled={isUploading} onPress={add} style={styles.add}>
                  {isUploading ? <Spinner /> : <Image source={walletImages.uploadIcon} style={styles.icon} />}
                </Pressable>
              )}
            </Thumbnails>
          </View>
        );
      })}
      {!saved && (
        <View style={styles.save}>
          <Button title="保存" disabled={isUploading || saving.isBusy} onPress={saveImage} />
        </View>
      )}
    </ListSection>
  );
}

const styles = StyleSheet.create({
  kind: { gap: px(12), paddingVertical: px(12), paddingHorizontal: px(16) },
  add: { width: 80 * unitWidth, height: 100 * unitWidth, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 80 * unitWidth, height: 80 * unitWidth, borderRadius: px(4) },
  save: { paddingVertical: px(12), paddingHorizontal: px(16) },
});
