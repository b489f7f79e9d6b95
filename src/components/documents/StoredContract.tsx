import { StyleSheet, View } from 'react-native';
import { FileView } from '#/components/media/fileView/FileView';
import { BottomBar } from '#/components/page/BottomBar';
import { Button, Empty, Pressable, Text } from '#/kit';
import { px } from '#/theme';
import { copy } from './copy';
import { useSharing } from './useSharing';

type Props = {
  /** The address of the PDF; missing until the e-sign service has made it, which takes some time. */
  url?: string;
  /** The titles of the buttons. */
  exportTitle?: string;
  copyTitle?: string;
};

/** A signed contract, with buttons to export it and to copy its address. Put it last in the page's `Container`. */
export function StoredContract({ url = '', exportTitle = '导出PDF', copyTitle = '复制导出地址' }: Props) {
  const sharing = useSharing('栖果智校服务合同', () => url);
  if (!url) return <Empty emptyText="合同地址为空" />;
  return (
    <>
      <FileView url={url} type="pdf" failure="下载失败" />
      <BottomBar>
        <View style={styles.buttons}>
          <Button width="100%" title={exportTitle} disabled={sharing.isBusy} onPress={sharing.run} />
          <Pressable role="link" hitSlop={12} onPress={() => copy(url)}>
            <Text variant="p2" color="accentText" style={styles.link}>
              {copyTitle}
            </Text>
          </Pressable>
        </View>
      </BottomBar>
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { alignItems: 'center', gap: px(12), paddingBottom: px(4) },
  link: { textDecorationLine: 'underline' },
});
