import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { Image, StyleSheet } from 'react-native';
import { noticeImages } from '#/assets/images/notice';
import type { Navigation } from '#/components/navigation/routes';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Chip, Pressable, ScrollView, Text } from '#/kit';
import { CategoryTabs, type CategoryTabsProps } from '#/screens/notice/CategoryTabs';
import { noticeMusicCategory, noticeMusicList } from '#/screens/notice/requests/library';
import type { Id } from '#/services/serviceAddresses';
import { useAudioStore } from '#/store/useAudioStore';
import { px } from '#/theme';
import { MusicListItem, NoMusic } from './MusicListItem';

/** Music to try out and choose, by category. */
export function BackgroundMusic() {
  const categories = useRequest(noticeMusicCategory, []);
  const { stop } = useAudioStore.getState();
  // Stops the music when another screen opens above, and when the preview closes while it is below another screen.
  useFocusEffect(useCallback(() => stop, [stop]));
  useEffect(() => stop, [stop]);

  return (
    <Loaded request={categories} isSmall>
      {(list) => (
        <CategoryTabs categories={list} renderTabBar={CategoryChips}>
          {(cateId) => <BottomSheetMusicList id={cateId} />}
        </CategoryTabs>
      )}
    </Loaded>
  );
}

const CategoryChips: CategoryTabsProps['renderTabBar'] = ({ navigationState: { routes, index }, jumpTo }) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.bar} contentContainerStyle={styles.row}>
    {routes.map(({ key, title }, tabIndex) => (
      <Chip key={key} text={title} isChosen={tabIndex === index} onPress={() => jumpTo(key)} />
    ))}
  </ScrollView>
);

function BottomSheetMusicList({ id }: { id: Id }) {
  const { navigate } = useNavigation<Navigation<'NoticeStack'>>();
  const music = useRequest(noticeMusicList, [{ cateId: id }]);
  return (
    <Loaded request={music} isSmall>
      {(list) => (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          <Pressable onPress={() => navigate('MusicIndexScreen')} style={styles.all}>
            <Image source={noticeImages.musicSearchIcon} style={styles.icon} />
            <Text variant="p4" color="gray400">
              全部音乐
            </Text>
          </Pressable>
          <NoMusic />
          {list.map((item) => (
            <MusicListItem key={item.musicId} item={item} />
          ))}
        </ScrollView>
      )}
    </Loaded>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, marginTop: px(10) },
  row: { alignItems: 'center', gap: px(10), paddingHorizontal: px(16) },
  all: { alignItems: 'center', justifyContent: 'center', gap: 2, minWidth: px(56), height: px(50) },
  icon: { width: px(24), height: px(24) },
});
