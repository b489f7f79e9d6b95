import { StyleSheet, View } from 'react-native';
import { Modal, Picture, Text } from '#/kit';
import { settings } from '#/settings';
import { px } from '#/theme';

/** Shows what the proof of an offline transfer looks like. */
export const PayCase = ({ show, onClose }: { show: boolean; onClose: () => void }) => (
  <Modal visible={show} position="bottom" onClose={onClose}>
    <View style={styles.sheet}>
      <Text role="heading" variant="h2" textAlign="center">
        付款截图示例图片
      </Text>
      <Picture uri={settings.transferExample} height={px(360)} fit="contain" label="付款截图示例" />
    </View>
  </Modal>
);

const styles = StyleSheet.create({ sheet: { gap: px(16), padding: px(16) } });
