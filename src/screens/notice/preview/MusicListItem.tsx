import type { ReactNode } from 'react';
import { Image, StyleSheet } from 'react-native';
import { noticeImages } from '#/assets/images/notice';
import { SoundWave } from '#/components/media/players/SoundWave';
import { Gradient, Icon, Pressable, Text } from '#/kit';
import type { NoticeMusic } from '#/screens/notice/requests/library';
import { useAudioStore } from '#/store/useAudioStore';
import { px, themeColors } from '#/theme';
import { announceChoice } from './backgroundChoice';

/** A piece of music: a tap plays and chooses it. Highlighted while it plays. */
export function MusicListItem({ item: { musicId, musicName, musicUrl } }: { item: NoticeMusic }) {
  const isPlaying = useAudioStore((state) => state.isPlaying && state.track === musicUrl);
  const choose = () => {
    useAudioStore.getState().play(musicUrl);
    announceChoice({ musicId });
  };
  return (
    <Tile key={String(isPlaying)} name={musicName} width={px(125)} isHighlighted={isPlaying} onPress={choose}>
      {isPlaying ? (
        <SoundWave isMoving bars={4} width={px(20)} height={px(20)} color={themeColors.white} />
      ) : (
        <Image source={noticeImages.musicIcon} style={styles.icon} />
      )}
    </Tile>
  );
}

/** The choice of no music. Highlighted while no music is loaded. */
export function NoMusic() {
  const isHighlighted = useAudioStore((state) => state.track === '');
  const choose = () => {
    useAudioStore.getState().stop();
    announceChoice({ musicId: '0' });
  };
  return (
    <Tile name="无音乐" width={px(50)} isHighlighted={isHighlighted} isStacked onPress={choose}>
      <Icon name="speaker-x" size={px(20)} color={isHighlighted ? themeColors.white : themeColors.gray400} />
    </Tile>
  );
}

type TileProps = {
  name: string;
  width: number;
  isHighlighted: boolean;
  isStacked?: boolean;
  onPress: () => void;
  children: ReactNode;
};

function Tile({ name, width, isHighlighted, isStacked = false, onPress, children }: TileProps) {
  return (
    <Pressable
      role="radio"
      aria-checked={isHighlighted}
      onPress={onPress}
      style={[styles.tile, { width, backgroundColor: themeColors.gray50 }, isStacked ? styles.stacked : styles.line]}
    >
      {isHighlighted && <Gradient colors={['rgba(49, 197, 255, 1)', 'rgba(78, 120, 255, 1)']} direction="right" />}
      {children}
      <Text
        variant={isStacked ? 'p5' : 'p3'}
        color={isHighlighted ? 'white' : 'gray400'}
        numberOfLines={1}
        style={styles.name}
      >
        {name}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { height: px(50), alignItems: 'center', justifyContent: 'center', borderRadius: px(8), overflow: 'hidden' },
  stacked: { gap: 2 },
  line: { flexDirection: 'row', gap: px(8), paddingHorizontal: px(10) },
  name: { flexShrink: 1 },
  icon: { width: px(20), height: px(20) },
});
