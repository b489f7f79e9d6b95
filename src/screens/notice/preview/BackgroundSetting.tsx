import { StyleSheet, View } from 'react-native';
import { EdgeView } from '#/components/page/EdgeView';
import { TabView } from '#/kit';
import { px } from '#/theme';
import { BackgroundImage } from './BackgroundImage';
import { BackgroundMusic } from './BackgroundMusic';

const tabs = [
  { key: 'image', title: '选择背景' },
  { key: 'music', title: '选择音乐' },
];

/** The panel below the preview. Each choice is sent to the preview as an event. */
export function BackgroundSetting() {
  return (
    <EdgeView style={styles.panel}>
      <View style={styles.choices}>
        <TabView
          routes={tabs}
          swipeEnabled={false}
          renderScene={({ key }) => (key === 'image' ? <BackgroundImage /> : <BackgroundMusic />)}
        />
      </View>
    </EdgeView>
  );
}

const styles = StyleSheet.create({
  panel: {
    borderTopLeftRadius: px(12),
    borderTopRightRadius: px(12),
    overflow: 'hidden',
    backgroundColor: '#fff',
    boxShadow: '0 -2px 12px rgba(0,0,0,.08)',
  },
  choices: { height: px(200) },
});
