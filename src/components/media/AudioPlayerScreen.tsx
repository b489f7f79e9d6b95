/*
 * Plays one sound and shows a button, a wave and the seconds left. The open sound is kept in a
 * ref, and its reports go into a state from which the button and the seconds are derived. A press
 * therefore only acts on the sound; the display follows with the next report.
 */
import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { babyTaskImages } from '#/assets/images/babyTask';
import { openSound, type Sound, type SoundState } from '#/device/soundPlayer';
import { alert, Pressable, Text } from '#/kit';
import { unitWidth } from '#/theme';
import { useOnlyPlaying } from './useOnlyPlaying';

/** The player of one voice clip, in the midst of a page; a screen in name only. */
export function AudioPlayerScreen({ filePath }: { filePath: string }) {
  const { isPlaying, secondsLeft, play, pause } = useVoice(filePath);
  const box = useRef<ComponentRef<typeof View>>(null);
  useOnlyPlaying(isPlaying, box, pause);
  return (
    <View ref={box} style={styles.row}>
      {isPlaying ? (
        <Pressable key="pause" aria-label="暂停语音" hitSlop={8} onPress={pause}>
          <Image source={babyTaskImages.pauseIcon} style={styles.button} />
        </Pressable>
      ) : (
        <Pressable key="play" aria-label="播放语音" hitSlop={8} onPress={play}>
          <Image source={babyTaskImages.playIcon} style={styles.button} />
        </Pressable>
      )}
      <Image source={babyTaskImages.AudioWave} resizeMode="contain" style={styles.wave} />
      <Text fontSize={14} style={styles.seconds}>
        {secondsLeft}s
      </Text>
    </View>
  );
}

/** Loads a clip, which tells its length, and plays it. */
function useVoice(address: string) {
  const [state, setState] = useState<SoundState>();
  const sound = useRef<Sound>(undefined);
  const hasFailed = useRef(false);

  // Releases the previous sound first, so a player holds one at a time. Errors of the new sound
  // are reported under the `code` given here.
  const open = (from: string, code: 1 | 2) => {
    sound.current?.release();
    hasFailed.current = false;
    const opened = openSound(from, (next) => {
      setState(next);
      if (next.didJustFinish) opened.pause();
      if (next.error && !hasFailed.current) sayBroken(code);
      // Set after the check above, so a sound that repeats its error alerts once; `open` clears
      // it.
      hasFailed.current ||= Boolean(next.error);
    });
    sound.current = opened;
  };
  // An effect event, so that the effect depends on the address alone and a render doesn't load the
  // clip again.
  const load = useEffectEvent((from: string) => open(from, 1));
  useEffect(() => {
    load(address);
    // Reads the ref when it runs, and so also releases a sound that a retry has opened.
    return () => sound.current?.release();
  }, [address]);

  const { duration = 0, currentTime = 0, playing = false, didJustFinish = false } = state ?? {};
  const hasEnded = didJustFinish || (duration > 0 && currentTime >= duration);
  // With a duration of 12.4 and 3.1 played, 9.3 is rounded up to 10. At the end the full length,
  // 13, is shown again.
  return {
    isPlaying: playing && !hasEnded,
    secondsLeft: Math.ceil(hasEnded ? duration : duration - currentTime),
    play() {
      if (hasFailed.current) open(address, 2); // the connection may be back
      sound.current?.play();
    },
    pause: () => sound.current?.pause(),
  };
}

/**
 * Outside the component, so that all players share it.
 */
let saidAt = 0;

/** `code`: 1 it can't be loaded, 2 it can't be played. A page with many broken clips says so once. */
function sayBroken(code: 1 | 2) {
  // Code 2 follows a press, so it is never held back. Load errors at 0 and 3 seconds give one
  // alert; another at 6 gives a second.
  if (code === 1 && Date.now() - saidAt < 5000) return;
  saidAt = Date.now();
  alert({ title: 'Notice', content: `audio file error. (Error code : ${code})` });
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 * unitWidth },
  button: { width: 64 * unitWidth, height: 64 * unitWidth },
  wave: { width: 236 * unitWidth, height: 60 * unitWidth },
  seconds: { color: '#31C5FF', fontVariant: ['tabular-nums'] },
});
