import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { deviceWidth } from '#/theme';
import { nativeDriver } from './nativeDriver';
import { useScreen } from './overlay/useScreen';
import { useStableCallback } from './useStableCallback';

export type CarouselHandle = { scrollTo: (index: number) => void };

type Props<Item> = {
  ref?: Ref<CarouselHandle>;
  items: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  width?: number;
  height: number;
  /** How long a slide is shown, in ms. */
  interval?: number;
  /** Goes on from the last slide to the first; without it the last one stays. */
  isLoop?: boolean;
  /** Called with the index of a slide when it has arrived. */
  onSlideChange?: (index: number) => void;
};

/** Slides that move on by themselves. For pages that the user swipes, use a `TabView` without its bar. */
export function Carousel<Item>({
  ref,
  items,
  renderItem,
  width = deviceWidth,
  height,
  interval = 5000,
  isLoop = false,
  onSlideChange,
}: Props<Item>) {
  const [position] = useState(() => new Animated.Value(0));
  const [target, setTarget] = useState(0);
  const { isFocused } = useScreen();
  const count = items.length;
  // There may be fewer slides than before.
  const index = target < count ? target : 0;
  const canMove = count > 1 && (isLoop || index < count - 1);

  const move = useStableCallback((to: number) => {
    setTarget(to % count);
    Animated.timing(position, {
      toValue: to,
      duration: 400,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: nativeDriver,
    }).start(({ finished }) => {
      if (!finished) return;
      position.setValue(to % count);
      onSlideChange?.(to % count);
    });
  });
  useImperativeHandle(ref, () => ({ scrollTo: move }), [move]);

  useEffect(() => {
    if (!canMove || !isFocused) return undefined;
    const timer = setTimeout(() => move(index + 1), interval);
    return () => clearTimeout(timer);
  }, [canMove, isFocused, index, interval, move]);
  useEffect(() => {
    if (index !== target) position.setValue(index);
  }, [index, target, position]);

  // The first slide is also added after the last one, so that the carousel always moves in the same direction.
  const [first] = items;
  const slides = isLoop && first !== undefined && count > 1 ? [...items, first] : items;
  return (
    <View style={{ width, height, overflow: 'hidden' }}>
      <Animated.View
        style={{
          flexDirection: 'row',
          width: width * slides.length,
          height,
          transform: [{ translateX: Animated.multiply(position, -width) }],
        }}
      >
        {slides.map((item, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a slide is identified by its position
          <View key={place} aria-hidden={place !== index} style={{ width, height }}>
            {renderItem(item, place % count)}
          </View>
        ))}
      </Animated.View>
    </View>
  );
}
