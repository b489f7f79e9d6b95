import { type Dispatch, useCallback, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { nativeDriver } from '#/kit/nativeDriver';
import { deviceHeight } from '#/theme';
import { ChildWrapper, type Size } from './ChildWrapper';
import { CHILD_ANIM_DURATION, LAYOUT_ANIM_DURATION, MODAL_ANIM_DURATION } from './durations';
import type { GlobalModalAction, GlobalModalState } from './queue';

type Props = { state: GlobalModalState; dispatch: Dispatch<GlobalModalAction> };

/** The dimmed window with its card, which takes the size of the content it shows. */
export function ModalWindow({ state, dispatch }: Props) {
  const { queue, leaving, isOpen, ignoreDelay } = state;
  const [progress] = useState(() => new Animated.Value(0));
  const [size] = useState(() => new Animated.ValueXY());
  const hasSize = useRef(false);

  useEffect(() => {
    const fade = Animated.timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: MODAL_ANIM_DURATION,
      useNativeDriver: nativeDriver,
    });
    fade.start(({ finished }) => {
      if (finished && !isOpen) dispatch({ type: 'closed' });
    });
    return () => fade.stop();
  }, [isOpen, progress, dispatch]);

  const fit = useCallback(
    ({ width, height }: Size) => {
      const isFirst = !hasSize.current;
      hasSize.current = true;
      Animated.timing(size, {
        toValue: { x: width, y: height },
        delay: isFirst ? 0 : CHILD_ANIM_DURATION,
        duration: isFirst ? 0 : LAYOUT_ANIM_DURATION,
        useNativeDriver: false,
      }).start();
    },
    [size],
  );

  return (
    <Animated.View style={[styles.backdrop, { opacity: progress }]}>
      <View style={styles.area}>
        <Animated.View style={[styles.card, { width: size.x, height: size.y }]}>
          {[...leaving, ...queue].map((entry) => (
            <ChildWrapper
              key={entry.id}
              isEnabled={entry === queue.at(-1)}
              ignoreDelay={ignoreDelay}
              onFit={fit}
              onLeft={leaving.includes(entry) ? () => dispatch({ type: 'left', id: entry.id }) : undefined}
            >
              <entry.Component />
            </ChildWrapper>
          ))}
        </Animated.View>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: 'rgba(0,0,0,0.5)' },
  area: { top: 48, height: deviceHeight, alignItems: 'center', justifyContent: 'center' },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: '#fff',
  },
});
