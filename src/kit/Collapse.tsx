import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { hairlineWidth, px } from '../theme';
import { Icon } from './Icon';
import { nativeDriver } from './nativeDriver';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { useTheme } from './useTheme';

type Props = {
  title: ReactNode;
  /** Stands before the arrow. */
  value?: string;
  isOpen: boolean;
  onToggle: () => void;
  children: ReactNode;
};

/** A head that shows and hides what lies under it. Its owner says what is open: one of several, or many at once. */
export function Collapse({ title, value, isOpen, onToggle, children }: Props) {
  const { colors } = useTheme();
  return (
    <View style={{ backgroundColor: colors.white }}>
      <Pressable
        aria-expanded={isOpen}
        activeOpacity={1}
        onPress={onToggle}
        style={({ pressed }) => [styles.head, pressed && { backgroundColor: colors.gray50 }]}
      >
        <View style={styles.title}>
          {typeof title === 'string' ? (
            <Text variant="p1" color="gray500">
              {title}
            </Text>
          ) : (
            title
          )}
        </View>
        {value && (
          <Text variant="p2" color="gray300">
            {value}
          </Text>
        )}
        <Arrow isOpen={isOpen} />
      </Pressable>
      {isOpen && <View style={[styles.body, { borderColor: colors.gray100 }]}>{children}</View>}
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
      <Icon name="caret-down" size={16} color={colors.gray300} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    minHeight: px(52),
    paddingVertical: px(12),
    paddingHorizontal: px(16),
  },
  title: { flex: 1 },
  body: { borderTopWidth: hairlineWidth },
});
