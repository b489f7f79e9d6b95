import { type ComponentRef, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useExclusivePlayback } from '#/components/media/players/useExclusivePlayback';
import type { ScreenProps } from '#/components/navigation/routes';
import { usePageTime } from '#/components/navigation/usePageTime';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Empty, Icon, type IconName, Pressable, ScrollView, Slider, Spinner, Text } from '#/kit';
import { type AudioTrack, bookInfoById } from '#/screens/book/requests/books';
import type { Id } from '#/services/serviceAddresses';
import { hairlineWidth, px, themeColors } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { toHHMMSS } from '#/utils/toHHMMSS';
import { usePlaylist } from './usePlaylist';

/** Plays the audio of a book. */
export function AudioPlayer({ route }: ScreenProps<'BookStack', { bookId: Id }>) {
  const { bookId = '' } = route.params ?? {};
  const book = useRequest(bookInfoById, [bookId]);
  usePageTime('library_audioplaypage_view');
  return (
    <Container>
      <Loaded request={book}>{({ audioList }) => <Player tracks={audioList ?? []} />}</Loaded>
    </Container>
  );
}

function Player({ tracks }: { tracks: AudioTrack[] }) {
  const player = usePlaylist(tracks);
  const { current, isPlaying, isLoading, isRepeated, duration, position } = player;
  const controls = useRef<ComponentRef<typeof View>>(null);
  useExclusivePlayback(isPlaying, controls, player.pause);
  const keys = keysOf(tracks.map(({ url }) => url));
  return (
    <>
      <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
        {tracks.length === 0 && <Empty />}
        {tracks.map((track, index) => (
          <Pressable
            key={keys[index]}
            aria-selected={track.url === current}
            onPress={() => player.playSound(track)}
            style={styles.track}
          >
            <Text variant="p1" numberOfLines={1} color={track.url === current ? 'accentText' : 'gray500'}>
              {track.name || `音频${index + 1}`}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
      <View ref={controls} collapsable={false} style={styles.controls}>
        <View style={styles.line}>
          <Text variant="p3">{toHHMMSS(position)}</Text>
          <Slider
            aria-label="播放进度"
            value={position}
            max={Math.max(duration, 1, position + 1)}
            onSlidingComplete={player.onSeek}
            style={{ flex: 1 }}
          />
          <Text variant="p3">{toHHMMSS(duration)}</Text>
        </View>
        <View style={styles.buttons}>
          <Control name="上一首" icon="skip-back-fill" onPress={player.playPrevious} />
          {isLoading ? (
            <View style={styles.wait}>
              <Spinner size={36} />
            </View>
          ) : (
            <Control
              key={String(isPlaying)}
              name={isPlaying ? '暂停' : '播放'}
              icon={isPlaying ? 'pause-circle-fill' : 'play-circle-fill'}
              size={px(56)}
              onPress={player.togglePlay}
            />
          )}
          <Control name="下一首" icon="skip-forward-fill" onPress={player.playNext} />
          <Control
            name={isRepeated ? '关闭循环' : '循环播放'}
            icon="repeat"
            isOff={!isRepeated}
            onPress={player.toggleRepeat}
          />
        </View>
      </View>
    </>
  );
}

type ControlProps = { name: string; icon: IconName; size?: number; isOff?: boolean; onPress: () => void };

/** A button of the player. It is struck through while it is off. */
const Control = ({ name, icon, size = px(28), isOff = false, onPress }: ControlProps) => (
  <Pressable aria-label={name} hitSlop={10} onPress={onPress}>
    <Icon name={icon} size={size} color={isOff ? themeColors.gray300 : themeColors.gray500} />
    {isOff && <View style={[styles.strike, { top: size / 2 }]} />}
  </Pressable>
);

const styles = StyleSheet.create({
  track: {
    minHeight: px(52),
    justifyContent: 'center',
    paddingHorizontal: px(16),
    borderBottomWidth: hairlineWidth,
    borderColor: themeColors.gray100,
  },
  controls: {
    gap: px(8),
    padding: px(16),
    borderTopWidth: hairlineWidth,
    borderColor: themeColors.gray100,
    backgroundColor: '#fff',
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around', minHeight: px(60) },
  wait: { width: px(56), alignItems: 'center' },
  strike: {
    position: 'absolute',
    left: -px(2),
    right: -px(2),
    height: 2,
    backgroundColor: themeColors.gray300,
    transform: [{ rotate: '-45deg' }],
  },
});
