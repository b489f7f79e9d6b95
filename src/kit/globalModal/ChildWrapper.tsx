import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { nativeDriver } from '#/kit/nativeDriver';
import { deviceWidth } from '#/theme';
import { CHILD_ANIM_DURATION, LAYOUT_ANIM_DURATION, MODAL_ANIM_DURATION } from './durations';

export type Size = { width: number; height: number };

type Props = {
  children: ReactNode;
  /** Whether this content is the visible one. The card takes its size. */
  isEnabled: boolean;
  /** Fades in at once, because no other content has to fade out first. */
  ignoreDelay: boolean;
  onFit: (size: Size) => void;
  /** Given when the entry has left the queue; called once it has faded out. */
  onLeft?: () => void;
};

/** One of the card's contents. They are on top of each other, so that none moves while the card changes its size. */
export function ChildWrapper({ children, isEnabled, ignoreDelay, onFit, onLeft }: Props) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [size, setSize] = useState<Size>();
  const isLeaving = onLeft !== undefined;
  const leave = useEffectEvent(() => onLeft?.());

  useEffect(() => {
    if (isEnabled && size) onFit(size);
  }, [isEnabled, size, onFit]);

  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: isEnabled ? 1 : 0,
      delay: isEnabled && !ignoreDelay ? CHILD_ANIM_DURATION + LAYOUT_ANIM_DURATION : 0,
      duration: isLeaving ? MODAL_ANIM_DURATION : CHILD_ANIM_DURATION,
      useNativeDriver: nativeDriver,
    });
    fade.start(({ finished }) => {
      if (finished && isLeaving) leave();
    });
    return () => fade.stop();
  }, [isEnabled, ignoreDelay, isLeaving, opacity]);

  return (
    <View pointerEvents={isEnabled ? 'box-none' : 'none'} style={styles.place}>
      <Animated.View style={{ opacity }}>
        <View style={styles.content} onLayout={(event) => setSize(event.nativeEvent.layout)}>
          {children}
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', width: deviceWidth, alignItems: 'center' },
  content: { padding: 16 },
});
