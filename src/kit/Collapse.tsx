import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { Icon } from './Icon';
import { ListRow } from './list/ListRow';
import { nativeDriver } from './nativeDriver';
import { useTheme } from './useTheme';

type Props = {
  title: ReactNode;
  /** Stands before the arrow. */
  value?: string;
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
  const { colors } = useTheme();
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
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Icon name="caret-down" size={16} color={colors.gray200} />
    </Animated.View>
  );
}
