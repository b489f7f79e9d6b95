import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Modal, Picture, Pressable, Text } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { settings } from '#/settings';
import { px } from '#/theme';

type Props = {
  visible: boolean;
  /** How many benefits a membership has, as far as that is known. */
  benefit?: number;
  onClose: () => void;
};

/** Asks a user who has cancelled a payment to stay. */
export function RetentionModal({ visible, benefit, onClose }: Props) {
  useEffect(() => {
    if (visible) Analytics.track('vip_openpage_cancelpayPP_view');
  }, [visible]);
  const leave = (event: string) => () => {
    onClose();
    Analytics.track(event);
  };
  return (
    <Modal visible={visible} onClose={onClose}>
      <View role="alertdialog" aria-label="请留步" style={styles.box}>
        <Text role="heading" variant="h2" style={styles.text}>
          请留步，你将错过{benefit ?? '--'}大超值尊享特权
        </Text>
        <View style={styles.lines}>
          <Text variant="h3">开通栖果会员年卡</Text>
          <Text variant="p1" style={styles.text}>
            免费定制打印宝贝成长档案/相册
          </Text>
          <Text variant="p1">价值169元，下单即回本</Text>
          <Text variant="p1" style={styles.text}>
            永久收藏宝贝童年，高清记录成长印记
          </Text>
        </View>
        <Picture
          uri={`${settings.mediaUrl}/production/app/member/pupUpIcon.png`}
          width={px(200)}
          height={px(100)}
          radius={10}
        />
        <Button
          title="继续支付"
          colors={['#F1A362', '#EA3C38']}
          textStyle={styles.stay}
          onPress={leave('vip_openpage_cancelpayPP_continue_click')}
        />
        <Pressable hitSlop={8} onPress={leave('vip_openpage_cancelpayPP_leave_click')}>
          <Text variant="p1" color="gray300">
            残忍离开
          </Text>
        </Pressable>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: px(14),
    width: px(300),
    padding: px(20),
    borderRadius: px(12),
    backgroundColor: '#fff',
  },
  text: { textAlign: 'center' },
  lines: { alignItems: 'center', gap: px(4) },
  stay: { color: '#fff', fontWeight: 'bold' },
});
