import { type ComponentRef, type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, type IconName, Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';
import { SoundProgress } from './SoundProgress';
import { useExclusivePlayback } from './useExclusivePlayback';
import { useSound } from './useSound';

export type AudioPlayerHandle = {
  /** Plays from the given second, even if the recording is paused there already. */
  jumpToTimePlay: (seconds: number) => void;
};

type Props = { audioUrl: string; ref?: Ref<AudioPlayerHandle> };

/** How far the buttons skip back and forward, in seconds. */
const SKIP = 10;

/**
 * The player for a long recording. Put it last in the `Container` of the page that shows the transcript. While it plays, only
 * the player is re-rendered, not the page.
 */
export function AudioPlayer({ audioUrl, ref }: Props) {
  const { duration, position, isPlaying, hasFailed, play, pause, seek, playFrom } = useSound(audioUrl);
  const card = useRef<ComponentRef<typeof View>>(null);
  useExclusivePlayback(isPlaying, card, pause);
  // The page ends above the home indicator; the card's white background continues behind it.
  const { bottom } = useSafeAreaInsets();
  useImperativeHandle(ref, () => ({ jumpToTimePlay: playFrom }));
  const skip = (seconds: number) => seek(Math.min(Math.max(position + seconds, 0), duration));
  const isLoaded = duration > 0;
  return (
    <View
      ref={card}
      collapsable={false}
      style={[styles.card, { marginBottom: -bottom, paddingBottom: px(8) + bottom }]}
    >
      {hasFailed ? (
        <Text variant="p2" color="gray300" style={styles.failure}>
          录音加载失败，点击播放重试
        </Text>
      ) : (
        <SoundProgress position={position} duration={duration} onSeek={seek} />
      )}
      <View style={styles.buttons}>
        <RoundButton name={`后退${SKIP}秒`} icon="rewind-fill" isDisabled={!isLoaded} onPress={() => skip(-SKIP)} />
        <Pressable key={String(isPlaying)} aria-label={isPlaying ? '暂停' : '播放'} onPress={isPlaying ? pause : play}>
          <Icon
            name={isPlaying ? 'pause-circle-fill' : 'play-circle-fill'}
            size={px(52)}
            color={themeColors.primary200}
          />
        </Pressable>
        <RoundButton
          name={`前进${SKIP}秒`}
          icon="fast-forward-fill"
          isDisabled={!isLoaded}
          onPress={() => skip(SKIP)}
        />
      </View>
    </View>
  );
}

type RoundButtonProps = { name: string; icon: IconName; isDisabled: boolean; onPress: () => void };

const RoundButton = ({ name, icon, isDisabled, onPress }: RoundButtonProps) => (
  <Pressable aria-label={name} disabled={isDisabled} hitSlop={6} onPress={onPress} style={styles.round}>
    <Icon name={icon} size={px(18)} color={isDisabled ? themeColors.gray200 : themeColors.gray400} />
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: px(16),
    borderTopLeftRadius: px(12),
    borderTopRightRadius: px(12),
    backgroundColor: '#fff',
    boxShadow: '0 -2px 8px rgba(0,0,0,.06)',
  },
  failure: { height: 44, lineHeight: 44, textAlign: 'center' },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px(32) },
  round: {
    width: px(36),
    height: px(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px(18),
    backgroundColor: themeColors.gray50,
  },
});
