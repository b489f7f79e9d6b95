import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '#/components/requests/useAction';
import { Button, CheckMark, Modal, Pressable, ScrollView, Text, TextInput } from '#/kit';
import { cancelOrder } from '#/screens/tavrelBaby/requests/parentOrders';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { deviceHeight, px, themeColors } from '#/theme';
import { cancelReasons, OTHER } from './cancelReasons';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** The order to cancel. */
  orderId?: Id;
  unionOrderNo?: string;
};

/** Asks for a reason, and cancels the order. */
export function OrderCancelReasonModal({ visible, onClose, orderId = '', unionOrderNo }: Props) {
  const [chosen, setChosen] = useState<number>();
  const [text, setText] = useState('');
  const reason = chosen === OTHER ? text : cancelReasons[chosen ?? -1];
  const choose = (value?: number) => {
    setChosen(value);
    if (value !== OTHER) setText('');
  };
  const { run, isBusy } = useAction(() => cancelOrder({ order_id: orderId }), {
    success: '取消成功',
    next() {
      Analytics.track('cancel_VIPorder_reason_submit', {
        vip_type: unionOrderNo ? '联合会员' : '栖果会员',
        cancelReason: reason,
      });
      onClose();
      choose();
    },
  });
  const submit = async () => {
    const isCancelled = await run();
    if (isCancelled === undefined) onClose(); // it has been paid or cancelled elsewhere
  };
  return (
    <Modal visible={visible} position="bottom" onClose={onClose}>
      <View style={styles.sheet}>
        <View style={styles.grip} />
        <Text role="heading" variant="h2">
          请选择原因
        </Text>
        <Text variant="p2" color="gray300">
          取消订单后无法恢复，优惠券即将过期
        </Text>
        <ScrollView role="radiogroup" keyboardShouldPersistTaps="handled" style={styles.reasons}>
          {cancelReasons.map((each, value) => (
            <Pressable
              key={each}
              role="radio"
              aria-checked={value === chosen}
              onPress={() => choose(value)}
              style={[styles.reason, value === chosen && styles.chosen]}
            >
              <Text variant="p1" style={styles.text}>
                {each}
              </Text>
              <CheckMark isChecked={value === chosen} size={px(20)} />
            </Pressable>
          ))}
        </ScrollView>
        {chosen === OTHER && (
          <TextInput
            boxed
            autoFocus
            value={text}
            onChangeText={setText}
            maxLength={50}
            placeholder="请填写其他取消订单的原因"
            style={styles.stretched}
          />
        )}
        <Button
          title="提交"
          size="large"
          disabled={!reason?.trim()}
          loading={isBusy}
          onPress={() => void submit()}
          style={styles.stretched}
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'center', gap: px(10), padding: px(16), paddingTop: px(8) },
  grip: { width: px(36), height: px(4), borderRadius: px(2), backgroundColor: themeColors.gray200 },
  reasons: { alignSelf: 'stretch', maxHeight: deviceHeight * 0.4 },
  reason: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    minHeight: px(48),
    paddingHorizontal: px(12),
    borderRadius: px(8),
  },
  chosen: { backgroundColor: themeColors.primary2001A },
  text: { flex: 1 },
  stretched: { alignSelf: 'stretch' },
});
