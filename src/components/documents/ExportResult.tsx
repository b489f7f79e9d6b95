import { StyleSheet, View } from 'react-native';
import { openWebAddress } from '#/device/openOutside';
import { Button, Icon, Modal, Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';
import { copy } from './copy';
import { toastOnError } from './toastOnError';

/** A file that the platform has made. */
export type ExportedFile = { fileName: string; fileUrl: string };

/** Offers the file: the user downloads it in the phone's browser, or copies its address. */
export function ExportResult({ file, onClose }: { file?: ExportedFile; onClose: () => void }) {
  const closeAnd = (action: (address: string) => unknown) => () => {
    onClose();
    if (file) action(file.fileUrl);
  };
  return (
    <Modal visible={file !== undefined} onClose={onClose}>
      <View role="alertdialog" aria-label="导出成功" style={styles.card}>
        <Pressable aria-label="关闭" hitSlop={12} onPress={onClose} style={styles.close}>
          <Icon name="x" size={px(20)} color={themeColors.gray300} />
        </Pressable>
        <Text role="heading" variant="h2" textAlign="center">
          导出成功
        </Text>
        <Text variant="p2" textAlign="center">{`文件名: ${file?.fileName}`}</Text>
        <Button title="复制下载链接" type="secondary" onPress={closeAnd(copy)} />
        <Button
          title="立即下载"
          onPress={closeAnd((address) => toastOnError(openWebAddress(address), '无法打开下载链接'))}
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { width: px(290), gap: px(14), padding: px(20), borderRadius: px(12), backgroundColor: '#fff' },
  close: { position: 'absolute', top: px(14), right: px(14), zIndex: 1 },
});
