import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { red } from '#/components/offers/colors';
import { GoldButton } from '#/components/offers/GoldButton';
import { Modal, Text } from '#/kit';
import { px } from '#/theme';

type Props = { visible: boolean; onClose: () => void; sumPay: () => void };

/** Says before the payment that a membership doesn't include the live video. */
export const OpenAlertTip = ({ visible, onClose, sumPay }: Props) => (
  <Modal visible={visible}>
    <View role="alertdialog" aria-label="确认开通" style={styles.box}>
      <Text variant="p1" style={styles.text}>
        栖果会员权益内容<Text style={styles.marked}>不包含看宝贝在线视频监控</Text>
        ,但它能够让您的观看体验更佳。您是否 确认要开通栖果会员?
      </Text>
      <View style={styles.buttons}>
        <Button title="取消" colors={['#EEEEEE', '#E4E4E4']} textStyle={styles.cancel} onPress={onClose} width="47%" />
        <GoldButton title="确认开通" onPress={sumPay} width="47%" />
      </View>
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  box: { width: px(300), gap: px(20), padding: px(20), borderRadius: px(12), backgroundColor: '#fff' },
  text: { textAlign: 'center', lineHeight: 24 },
  marked: { color: red },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  cancel: { color: '#555' },
});
