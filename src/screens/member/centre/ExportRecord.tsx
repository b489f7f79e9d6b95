import { StyleSheet, View } from 'react-native';
import { copy } from '#/components/documents/copy';
import { openOutside } from '#/device/openOutside';
import { Card, Icon, type IconName, Pressable, Text, toast } from '#/kit';
import type { PhotoExportRecord } from '#/screens/member/requests/benefits';
import { useTime } from '#/services/useTime';
import { px, readableColor, themeColors } from '#/theme';
import { platformTime } from '#/utils/platformTime';
import { isUrl } from '#/utils/text';
import { getStatusText, isLinkExpired } from './exportState';

export function ExportRecord({ record }: { record: PhotoExportRecord }) {
  const isExpired = useTime((now) => isLinkExpired(record, now));
  const { text, color } = getStatusText(record, platformTime());
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text variant="h3" style={{ color: readableColor(color) }}>
          {text}
        </Text>
        <Text variant="p2" color="gray300">
          {record.createTime}
        </Text>
      </View>
      {record.status === 2 && (
        <Text variant="p1" color="gray300">
          正在导出，请稍后...
        </Text>
      )}
      {record.status === 3 && (
        <View style={styles.file}>
          <View style={styles.words}>
            <Text variant="p2" numberOfLines={1}>
              {record.fileUrl}
            </Text>
            <Text variant="p3" color="gray300">
              {isExpired ? '链接已失效' : '链接将在7天后失效'}
            </Text>
          </View>
          {!isExpired && (
            <>
              <FileButton name="复制链接" icon="copy" onPress={() => copy(record.fileUrl, '下载链接已复制到剪贴板')} />
              <FileButton name="下载" icon="download-simple" onPress={() => download(record.fileUrl)} />
            </>
          )}
        </View>
      )}
    </Card>
  );
}

const FileButton = ({ name, icon, onPress }: { name: string; icon: IconName; onPress: () => void }) => (
  <Pressable aria-label={name} hitSlop={4} onPress={onPress} style={styles.button}>
    <Icon name={icon} size={px(20)} color={themeColors.gray400} />
  </Pressable>
);

function download(address: string) {
  if (isUrl(address)) openOutside(address)?.catch(() => toast.middle('下载失败'));
  else toast.middle('无法打开下载链接');
}

const styles = StyleSheet.create({
  card: { gap: px(10) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  file: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
  words: { flex: 1, gap: px(2) },
  button: { alignItems: 'center', justifyContent: 'center', width: px(36), height: px(36) },
});
