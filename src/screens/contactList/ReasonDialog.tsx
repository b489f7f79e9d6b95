import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckMark, DialogCard, Modal, Pressable, Text, TextArea } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = {
  isOpen: boolean;
  title: string;
  /** What happens when people leave. */
  warning?: string;
  /** The last reason stands for any other one: it opens a text field. */
  reasons: readonly string[];
  placeholder: string;
  maxLength?: number;
  /** True while the request is in flight. */
  isBusy?: boolean;
  onCancel: () => void;
  onConfirm: (reason: string) => void;
};

/** Asks why people leave. It remembers the choice for the next time, and only its buttons close it. */
export function ReasonDialog({ isOpen, title, warning, reasons, isBusy, onCancel, onConfirm, ...field }: Props) {
  const [chosen, setChosen] = useState(reasons[0]);
  const [otherReason, setOtherReason] = useState('');
  const [isReasonMissing, setIsReasonMissing] = useState(false);
  const isOther = chosen === reasons.at(-1);

  const confirm = () => {
    const reason = isOther ? otherReason : chosen;
    if (reason) onConfirm(reason);
    else setIsReasonMissing(true);
  };

  return (
    <Modal visible={isOpen}>
      <DialogCard
        title={title}
        content={warning}
        actions={[
          { text: '取消', isQuiet: true, isDisabled: isBusy, onPress: onCancel },
          { text: '确定', isBusy, onPress: confirm },
        ]}
      >
        <View role="radiogroup" aria-label={title} style={styles.wide}>
          {reasons.map((reason) => (
            <Pressable
              key={reason}
              role="radio"
              aria-label={reason}
              aria-checked={reason === chosen}
              onPress={() => setChosen(reason)}
              style={styles.reason}
            >
              <Text variant="p1">{reason}</Text>
              <CheckMark isChecked={reason === chosen} shape="flat" size={px(20)} />
            </Pressable>
          ))}
          {isOther && (
            <TextArea
              {...field}
              boxed
              value={otherReason}
              onChangeText={setOtherReason}
              placeholderTextColor={isReasonMissing ? themeColors.dangerColor : themeColors.gray300}
            />
          )}
        </View>
      </DialogCard>
    </Modal>
  );
}

const styles = StyleSheet.create({
  wide: { alignSelf: 'stretch' },
  reason: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: px(44) },
});
