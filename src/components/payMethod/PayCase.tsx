import { StyleSheet } from 'react-native';
import { Modal, Picture, ScrollView, Text } from '#/kit';
import { settings } from '#/settings';
import { deviceHeight, px, unitWidth } from '#/theme';

/** Shows what the proof of an offline transfer looks like. */
export const PayCase = ({ show, onClose }: { show: boolean; onClose: () => void }) => (
  <Modal visible={show} position="bottom" onClose={onClose}>
    <ScrollView style={styles.sheet} contentContainerStyle={styles.content}>
      <Text role="heading" variant="h2">
        付款截图示例图片
      </Text>
      {/* Much taller than a phone: it can only be read at its full width. */}
      <Picture uri={settings.transferExample} width={544 * unitWidth} label="付款截图示例" />
    </ScrollView>
  </Modal>
);

const styles = StyleSheet.create({
  sheet: { maxHeight: deviceHeight * 0.8 },
  content: { alignItems: 'center', gap: px(16), padding: px(16) },
});
