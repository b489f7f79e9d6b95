/*
 * Asks useSound to play `url` at once and draws what it reports. `isPlaying` turns the disc, picks
 * the button's icon, label and action, and goes to useExclusivePlayback with the outer box and
 * `pause`. The button stays disabled while the duration is 0, and a failure puts a text in place
 * of the progress bar.
 */
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { SoundProgress } from '#/components/media/players/SoundProgress';
import { useExclusivePlayback } from '#/components/media/players/useExclusivePlayback';
import { useSound } from '#/components/media/players/useSound';
import { Gradient, Icon, Picture, Pressable, Text } from '#/kit';
import { nativeDriver } from '#/kit/nativeDriver';
import { px } from '#/theme';

/** One song with its cover, and a vinyl disc that turns behind it. */
export function AudioPlayer({ url, cover }: { url: string; cover?: string }) {
  const { duration, position, isPlaying, hasFailed, play, pause, seek } = useSound(url, { autoPlay: true });
  const box = useRef<ComponentRef<typeof View>>(null);
  useExclusivePlayback(isPlaying, box, pause);
  return (
    <View ref={box} style={styles.box}>
      <Gradient direction="down" colors={['#CDEBF5', '#FFFFFF']} />
      <View style={styles.record}>
        <Disc isTurning={isPlaying} />
        <Pressable
          key={String(isPlaying)}
          aria-label={isPlaying ? '暂停' : '播放'}
          activeOpacity={1}
          disabled={duration === 0}
          onPress={isPlaying ? pause : play}
        >
          <Picture uri={cover} width={120} height={120} radius={12} style={styles.cover}>
            <Icon name={isPlaying ? 'pause-circle-fill' : 'play-circle-fill'} size={44} color="#fff" />
          </Picture>
        </Pressable>
      </View>
      {hasFailed ? (
        <Text variant="p2">音频加载失败，请检查网络后重新打开</Text>
      ) : (
        <View style={styles.progress}>
          <SoundProgress position={position} duration={duration} onSeek={seek} />
        </View>
      )}
    </View>
  );
}

/**
 * A loop drives `angle` from 0 to 1 in 4 seconds, and the interpolation turns that into degrees:
 * 0.25, after one second, is 90deg. Linear easing keeps the speed even where 360deg passes into
 * 0deg.
 */
function Disc({ isTurning }: { isTurning: boolean }) {
  // Held in state so that it is created once: a new value on each render would change the effect's
  // dependency and restart the turn.
  const [angle] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isTurning) return;
    // After a pause the angle can be anywhere, say at 0.5, and the first pass would then take the
    // full 4 seconds for half a turn. The price is that the disc jumps back upright on each
    // resume.
    angle.setValue(0);
    const rotation = {
      toValue: 1,
      duration: 4000,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    };
    const animation = Animated.loop(Animated.timing(angle, rotation));
    animation.start();
    // Runs on pause as well as on unmount, since the loop has no end of its own.
    return () => animation.stop();
  }, [isTurning, angle]);
  const rotate = angle.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View style={[styles.disc, { transform: [{ rotate }] }]}>
      <View style={styles.label} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { height: 300, alignItems: 'center', justifyContent: 'center', gap: 24 },
  record: { width: 180 },
  cover: { alignItems: 'center', justifyContent: 'center' },
  disc: {
    position: 'absolute',
    top: 5,
    right: 0,
    width: 110,
    height: 110,
    borderRadius: 55,
    alignItems: 'center',
    backgroundColor: '#333',
  },
  // Off centre, so that the rotation is visible.
  label: { width: 14, height: 14, marginTop: 10, borderRadius: 7, backgroundColor: '#FFCA2C' },
  progress: { alignSelf: 'stretch', paddingHorizontal: px(24) },
});
