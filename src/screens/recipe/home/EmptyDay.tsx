import { StyleSheet, View } from 'react-native';
import { Button, OutlinedButton } from '#/components/controls/Button';
import { Empty } from '#/kit';
import { px } from '#/theme';

type Props = {
  /** For users who may publish: starts editing the day, or copies other meals to it. */
  publishing?: { onBegin: () => void; onCopy: () => void };
};

/** A day that has neither meals nor pictures. */
export const EmptyDay = ({ publishing }: Props) => (
  <View style={styles.page}>
    <View style={{ height: px(200) }}>
      <Empty emptyText="暂时还没有食谱哦~" />
    </View>
    {publishing && (
      <>
        <Button title="发布" width={px(200)} onPress={publishing.onBegin} />
        <OutlinedButton title="复制食谱" width={px(200)} onPress={publishing.onCopy} />
      </>
    )}
  </View>
);

const styles = StyleSheet.create({ page: { alignItems: 'center', gap: px(12), paddingTop: px(24) } });
