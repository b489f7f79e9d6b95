import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable, Spinner, Text } from '#/kit';
import type { GestureWidgetsProps } from './types';

let widgets: typeof import('./widgets') | undefined;

/** Passes the widgets that use gestures to `children`. They are loaded when the first one is rendered. */
export function GestureWidgets({ children, placeStyle = styles.middle }: GestureWidgetsProps) {
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>(widgets ? 'ready' : 'loading');

  // Not React's `lazy`: that shows its spinner for 300 ms at least, and can't try again.
  useEffect(() => {
    if (state !== 'loading') return;
    import('./widgets').then(
      (loaded) => {
        widgets = loaded;
        setState('ready');
      },
      () => setState('failed'),
    );
  }, [state]);

  if (widgets) return children(widgets);
  return (
    <View style={[placeStyle, styles.place]}>
      {state === 'failed' ? (
        <Pressable hitSlop={20} onPress={() => setState('loading')}>
          <Text color="gray300" textAlign="center">
            加载失败，点击重试
          </Text>
        </Pressable>
      ) : (
        <Spinner />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { margin: 'auto' },
  place: { alignItems: 'center', justifyContent: 'center' },
});
