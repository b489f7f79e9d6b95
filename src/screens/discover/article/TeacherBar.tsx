import { StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/page/BottomBar';
import { Button, Pressable, Text } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { launch } from '#/services/host';
import { webUrl } from '#/services/serviceAddresses';
import { px } from '#/theme';

/** Teachers' buttons below an article: to their own space, and to the page about large classroom screens. */
export const TeacherBar = () => (
  <BottomBar>
    <View style={styles.row}>
      <Pressable
        onPress={() => {
          Analytics.track('resource_detailpage_lesson');
          launch('app://app/cloud/preparation');
        }}
      >
        <Text variant="p1" color="accentText">
          查看我的空间
        </Text>
      </Pressable>
      <Button
        title="试试一体机，大屏更便捷"
        onPress={() => {
          Analytics.track('resource_detailpage_machine');
          launch(webUrl`/discover`);
        }}
        style={styles.button}
      />
    </View>
  </BottomBar>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(16) },
  button: { flex: 1, paddingHorizontal: px(4) },
});
