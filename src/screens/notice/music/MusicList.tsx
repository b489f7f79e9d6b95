import { Image, StyleSheet } from 'react-native';
import { noticeImages } from '#/assets/images/notice';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { CheckMark, Pressable, Text } from '#/kit';
import { type NoticeMusic, noticeMusicList } from '#/screens/notice/requests/library';
import type { Id } from '#/services/serviceAddresses';
import { useAudioStore } from '#/store/useAudioStore';
import { hairlineWidth, px, themeColors } from '#/theme';

type Props = { id: Id; chosen?: Id; onChoose: (musicId: Id) => void };

/** The music of one category. A tap chooses one and plays it; another tap pauses it. */
export function MusicList({ id, chosen, onChoose }: Props) {
  const music = useRequest(noticeMusicList, [{ cateId: id }]);
  const playing = useAudioStore(({ isPlaying, track }) => isPlaying && track);
  const choose = ({ musicId, musicUrl }: NoticeMusic) => {
    onChoose(musicId);
    useAudioStore.getState().play(musicUrl);
  };
  return (
    <PagedList
      request={music}
      keyExtractor={({ musicId }) => String(musicId)}
      renderItem={({ item }) => (
        // The key changes when the music starts, so that the second tap of a double tap doesn't pause it.
        <Row
          key={String(item.musicUrl === playing)}
          name={item.musicName}
          isChosen={item.musicId === chosen}
          onPress={() => choose(item)}
        />
      )}
    />
  );
}

function Row({ name, isChosen, onPress }: { name: string; isChosen: boolean; onPress: () => void }) {
  return (
    <Pressable role="radio" aria-checked={isChosen} onPress={onPress} style={styles.row}>
      <Image source={noticeImages.musicIcon} style={styles.icon} />
      <Text variant="p1" numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <CheckMark isChecked={isChosen} shape="flat" size={px(18)} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    minHeight: px(52),
    marginLeft: px(16),
    paddingRight: px(16),
    borderBottomWidth: hairlineWidth,
    borderColor: themeColors.gray100,
  },
  icon: { width: px(24), height: px(24) },
  name: { flex: 1 },
});
