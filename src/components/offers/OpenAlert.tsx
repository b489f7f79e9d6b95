import { StyleSheet, View } from 'react-native';
import { Icon, Modal, Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';
import { AgreementLink } from './AgreementLink';
import { GoldButton } from './GoldButton';

type Props = { visible: boolean; onClose: () => void; sumPay: () => void };

/** Asks users for their agreement if they pay without having ticked it. */
export const OpenAlert = ({ visible, onClose, sumPay }: Props) => (
  <Modal visible={visible}>
    <View role="alertdialog" aria-label="确认开通" style={styles.box}>
      <Text role="heading" variant="h2">
        确认开通
      </Text>
      <View style={styles.text}>
        <Text variant="p1">我已阅读并同意</Text>
        <AgreementLink name="member" onOpen={onClose} />
        <AgreementLink name="renewal" onOpen={onClose} />
      </View>
      <GoldButton
        title="继续开通"
        onPress={() => {
          onClose();
          sumPay();
        }}
      />
      <Pressable aria-label="关闭" hitSlop={10} onPress={onClose} style={styles.close}>
        <Icon name="x" size={px(18)} color={themeColors.gray300} />
      </Pressable>
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  box: {
    width: px(300),
    gap: px(16),
    padding: px(20),
    alignItems: 'center',
    borderRadius: px(12),
    backgroundColor: '#fff',
  },
  text: { alignItems: 'center', gap: px(6) },
  close: { position: 'absolute', top: px(12), right: px(12) },
});
