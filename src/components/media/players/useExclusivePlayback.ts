import { useNavigation } from '@react-navigation/native';
import { type ComponentRef, type RefObject, useEffect, useEffectEvent } from 'react';
import { AppState, type View } from 'react-native';
import { isCurrentRoot, useRootView } from '#/kit';
import { deviceHeight } from '#/theme';

/** How often to check whether a playing film or voice is still visible, in ms. */
const CHECK_INTERVAL = 300;

/** The film or voice that started last, on any page. It may be loading now, and go on after that. */
let last: { box: object; pause: () => void } | undefined;

/**
 * Lets only one film or voice play at a time: starting one pauses the previous one. It is also paused when the user goes to
 * another page, leaves the app, or scrolls its `box` out of sight.
 */
export function useExclusivePlayback(
  isPlaying: boolean,
  box: RefObject<ComponentRef<typeof View> | null>,
  pause: () => void,
) {
  const navigation = useNavigation();
  const root = useRootView();
  const pauseNow = useEffectEvent(pause);

  // Even if it isn't playing yet: on a slow connection it would start after the user has left the page. The effect below can't
  // pause it then, because a phone doesn't re-render a page that was left.
  useEffect(() => {
    const removeBlurListener = navigation.addListener('blur', () => pauseNow());
    const appStateListener = AppState.addEventListener('change', (state) => {
      if (state !== 'active') pauseNow();
    });
    return () => {
      removeBlurListener();
      appStateListener.remove();
    };
  }, [navigation]);

  useEffect(() => {
    if (!isPlaying) return;
    if (last?.box !== box) last?.pause();
    last = { box, pause: () => pauseNow() };

    const pauseIfHidden = () => {
      const isInFront = isCurrentRoot(root) && navigation.isFocused() && AppState.currentState !== 'background';
      if (!isInFront) return pauseNow();
      box.current?.measureInWindow((_x, top, _width, height) => {
        if (top > deviceHeight || top + height < 0) pauseNow();
      });
    };
    pauseIfHidden();
    const timer = setInterval(pauseIfHidden, CHECK_INTERVAL);
    return () => clearInterval(timer);
  }, [isPlaying, box, navigation, root]);

  useEffect(
    () => () => {
      if (last?.box === box) last = undefined;
    },
    [box],
  );
}
