import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { discoverImages } from '#/assets/images/discover';
import { Button } from '#/components/controls/Button';
import { useAction } from '#/components/requests/useAction';
import { useSelection } from '#/components/requests/useSelection';
import { CheckMark, Gradient, Pressable, Text, toast } from '#/kit';
import { reportSubData } from '#/screens/discover/requests';
import { openSystemSetting } from '#/services/host';
import { px, themeColors } from '#/theme';

type Topic = { id: number; title: string; icon: ImageSourcePropType };

const topics: Topic[] = [
  { id: 1, title: '育儿知识', icon: discoverImages.theme1Icon },
  { id: 2, title: '绘本故事', icon: discoverImages.theme2Icon },
  { id: 3, title: '儿歌音乐', icon: discoverImages.theme3Icon },
  { id: 4, title: '手工美术', icon: discoverImages.theme4Icon },
  { id: 5, title: '科学探索', icon: discoverImages.theme5Icon },
  { id: 6, title: '运动游戏', icon: discoverImages.theme6Icon },
];

const topicIds = topics.map(({ id }) => id);

/** The topics to subscribe to. After that, the notification settings open. */
export function HomePopup({ onClose }: { onClose: () => void }) {
  const { chosen, toggle } = useSelection(topicIds);
  const subscribe = useAction((tagTypes: number[]) => reportSubData({ tagTypes }), {
    next() {
      onClose();
      openSystemSetting(true);
    },
  });
  const enter = () => {
    const tagTypes = topicIds.filter((id) => chosen.includes(id));
    if (tagTypes.length > 0) void subscribe.run(tagTypes);
    else toast.middle('请选择主题', 2500);
  };

  return (
    <View style={styles.sheet}>
      <View style={styles.ground}>
        <Gradient direction="down" colors={[themeColors.primaryColor3C, '#ffffff']} />
      </View>
      <Pressable hitSlop={13} onPress={onClose} style={styles.skip}>
        <Text variant="p2">跳过</Text>
      </Pressable>
      <View style={styles.head}>
        <View style={styles.titles}>
          <Text role="heading" variant="h1">
            订阅主题
          </Text>
          <Text variant="p3">选择感兴趣的主题，帮你找到喜欢的内容</Text>
        </View>
        <Image source={discoverImages.earIcon} style={styles.ear} />
      </View>
      <View style={styles.topics}>
        {topics.map(({ id, title, icon }) => (
          <Pressable
            key={id}
            role="checkbox"
            aria-checked={chosen.includes(id)}
            aria-label={title}
            onPress={() => toggle(id)}
            style={[styles.topic, chosen.includes(id) && { borderColor: themeColors.primary200 }]}
          >
            <Image source={icon} style={styles.icon} />
            <Text variant="p1">{title}</Text>
            {chosen.includes(id) && (
              <View style={styles.mark}>
                <CheckMark isChecked />
              </View>
            )}
          </Pressable>
        ))}
      </View>
      <Button title="订阅并进入发现（有奖）" width="80%" disabled={subscribe.isBusy} onPress={enter} />
      <Pressable hitSlop={10} onPress={onClose}>
        <Text variant="p1" color="gray400">
          直接进入
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'center', gap: px(16), padding: px(20) },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: px(260) },
  skip: { alignSelf: 'flex-end' },
  head: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  titles: { flex: 1, gap: px(6) },
  ear: { width: px(64), height: px(64) },
  topics: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: px(12), width: '100%' },
  topic: {
    width: '48%',
    height: px(84),
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(4),
    borderRadius: px(12),
    borderWidth: 2,
    borderColor: '#fff',
    backgroundColor: '#fff',
    boxShadow: '0 1px 6px rgba(0,0,0,.1)',
  },
  icon: { width: px(40), height: px(40) },
  mark: { position: 'absolute', top: px(6), right: px(6) },
});
