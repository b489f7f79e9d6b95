import { StyleSheet, View } from 'react-native';
import { TabView } from '#/kit';
import { px } from '#/theme';
import { BackgroundImage } from './BackgroundImage';
import { BackgroundMusic } from './BackgroundMusic';

const tabs = [
  { key: 'image', title: '选择背景' },
  { key: 'music', title: '选择音乐' },
];

/** The panel under the preview. Each choice is announced, and the preview takes it up. */
export function BackgroundSetting() {
  return (
    <View style={styles.panel}>
      <TabView
        routes={tabs}
        swipeEnabled={false}
        renderScene={({ key }) => (key === 'image' ? <BackgroundImage /> : <BackgroundMusic />)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    height: px(200),
    borderTopLeftRadius: px(12),
    borderTopRightRadius: px(12),
    overflow: 'hidden',
    backgroundColor: '#fff',
    boxShadow: '0 -2px 12px rgba(0,0,0,.08)',
  },
});
