import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { px } from '#/theme';
import { ListRow } from './list/ListRow';
import { nativeDriver } from './nativeDriver';

type Props = {
  title: ReactNode;
  /** Stands before the arrow. */
  value?: ReactNode;
  isOpen: boolean;
  onToggle: () => void;
  children: ReactNode;
};

/** A row that shows and hides what lies under it. Its owner says what is open: one of several, or many at once. */
export function Collapse({ title, value, isOpen, onToggle, children }: Props) {
  return (
    <View>
      <ListRow
        title={title}
        value={value}
        right={<Arrow isOpen={isOpen} />}
        aria-expanded={isOpen}
        onPress={onToggle}
      />
      {isOpen && children}
    </View>
  );
}

function Arrow({ isOpen }: { isOpen: boolean }) {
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
