import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { nativeDriver } from '#/kit/nativeDriver';
import { themeColors, unitWidth } from '#/theme';

type Props = {
  isMoving: boolean;
  bars?: number;
  width?: number;
  height?: number;
  color?: string;
};

/** The picture of a sound wave, which moves while a sound is recorded or played. */
export function SoundWave({
  isMoving,
  bars = 32,
  width = 558 * unitWidth,
  height = 84 * unitWidth,
  color: ownColor,
}: Props) {
  const [time] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!isMoving) return;
    const animation = Animated.timing(time, {
      toValue: 1,
      duration: 1200,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    });
    const loop = Animated.loop(animation);
    loop.start();
    return () => {
      loop.stop();
      time.setValue(0);
    };
  }, [isMoving, time]);

  return (
    <View style={{ width, height, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
      {Array.from({ length: bars }, (_, bar) => (
        <Animated.View
          // biome-ignore lint/suspicious/noArrayIndexKey: the bars never change places
          key={bar}
          style={{
            width: 6 * unitWidth,
            height: heightOf(bar, bars) * height,
            borderRadius: 3 * unitWidth,
            backgroundColor: ownColor ?? themeColors.primaryColor,
            transform: [{ scaleY: time.interpolate(motionOf(bar)) }],
          }}
        />
      ))}
    </View>
  );
}

/** Bars are higher towards the middle, and neighbours have different heights. */
function heightOf(bar: number, bars: number) {
  const middleFactor = Math.sin((Math.PI * (bar + 0.5)) / bars);
  return 0.15 + 0.85 * middleFactor * Math.abs(Math.sin((bar + 1) * 1.7));
}

/** Each bar shrinks and grows once per loop, each at its own time. */
function motionOf(bar: number) {
  const lowPoint = 0.2 + ((bar * 7) % 13) / 20;
  return { inputRange: [0, lowPoint, 1], outputRange: [1, 0.25, 1] };
}
