import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { px } from '#/theme';
import { nativeDriver } from './nativeDriver';

/** Points down while something is closed, and up while it is open. */
export function FoldArrow({ isOpen }: { isOpen: boolean }) {
  const [turn] = useState(() => new Animated.Value(isOpen ? 1 : 0));
  useEffect(() => {
    const motion = Animated.timing(turn, {
      toValue: isOpen ? 1 : 0,
      duration: 180,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: nativeDriver,
    });
    motion.start();
    return () => motion.stop();
  }, [isOpen, turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['90deg', '-90deg'] });
  return (
    <Animated.Image
      source={commonImages.rightArrowIcon}
      resizeMode="contain"
      style={{ width: px(12), height: px(12), transform: [{ rotate }] }}
    />
  );
}
