import { type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RadioList, Sheet, type SheetHandle, SheetHeader, TextArea, toast, useSheet } from '#/kit';
import { px } from '#/theme';

const OTHER = '其他';
const reasons = ['信息错误', '重复登记', '处方药', OTHER].map((reason) => ({ label: reason, value: reason }));

type Props = {
  ref: Ref<SheetHandle>;
  id: string;
  title: string;
  /** Returns false to keep the sheet open, so that the user can try again. */
  onConfirm: (reason: string) => Promise<boolean | undefined>;
};

/** Asks why a registration is refused or recalled. It keeps the answer while the page is open. */
export function ReasonSheet({ ref, id, title, onConfirm }: Props) {
  const sheet = useSheet(ref);
  const [chosen, setChosen] = useState('');
  const [otherReason, setOtherReason] = useState('');

  const confirm = async () => {
    if (!chosen) return toast.middle('请选择原因');
    const reason = (chosen === OTHER && otherReason.trim()) || chosen;
    if ((await onConfirm(reason)) !== false) sheet.current?.close();
  };
  return (
    <Sheet ref={sheet} id={id}>
      <SheetHeader title={title} onCancel={() => sheet.current?.close()} onConfirm={confirm} />
      <View style={styles.reasons}>
        <RadioList aria-label={title} options={reasons} value={chosen} onChange={setChosen} />
        {chosen === OTHER && (
          <TextArea
            boxed
            rows={3}
            value={otherReason}
            onChangeText={setOtherReason}
            placeholder="请输入其他原因（选填）"
            maxLength={80}
          />
        )}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ reasons: { paddingHorizontal: px(16), paddingBottom: px(16) } });
