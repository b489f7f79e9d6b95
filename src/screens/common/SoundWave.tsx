import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { useTheme } from '../../kit';
import { nativeDriver } from '../../kit/nativeDriver';
import { unitWidth } from '../../theme';

const BARS = 32;
const HEIGHT = 84 * unitWidth;
/** A swell and a few beats, so that no two neighbours look alike. */
const heights = Array.from({ length: BARS }, (_, bar) => {
  const swell = Math.sin((Math.PI * (bar + 0.5)) / BARS);
  return 0.15 + 0.85 * swell * Math.abs(Math.sin(bar * 1.7));
});

/** A sound wave that moves while something is heard. */
export function SoundWave({ isMoving }: { isMoving: boolean }) {
  const { colors } = useTheme();
  const [time] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!isMoving) return;
    const beat = Animated.timing(time, {
      toValue: 1,
      duration: 1200,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    });
    const loop = Animated.loop(beat);
    loop.start();
    return () => {
      loop.stop();
      time.setValue(0);
    };
  }, [isMoving, time]);

  return (
    <View
      style={{
        width: 558 * unitWidth,
        height: HEIGHT,
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
      }}
    >
      {heights.map((height, bar) => (
        <Animated.View
          // biome-ignore lint/suspicious/noArrayIndexKey: the bars never change places
          key={bar}
          style={{
            width: 6 * unitWidth,
            height: height * HEIGHT,
            borderRadius: 3 * unitWidth,
            backgroundColor: colors.primaryColor,
            transform: [{ scaleY: time.interpolate(beatOf(bar)) }],
          }}
        />
      ))}
    </View>
  );
}

/** Each bar shrinks and grows once in a round, at a moment of its own. */
function beatOf(bar: number) {
  const low = 0.2 + ((bar * 7) % 13) / 20;
  return { inputRange: [0, low, 1], outputRange: [1, 0.25, 1] };
}
