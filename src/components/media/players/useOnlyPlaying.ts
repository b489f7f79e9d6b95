import { useNavigation } from '@react-navigation/native';
import { type ComponentRef, type RefObject, useEffect, useEffectEvent } from 'react';
import { AppState, type View } from 'react-native';
import { isCurrentRoot, useRootView } from '#/kit';
import { deviceHeight } from '#/theme';

/** How often a film or a voice looks whether it can still be seen, in ms. */
const GLANCE = 300;

/** What plays now, on whatever page. */
let current: { pause: () => void } | undefined;

/**
 * For a film or a voice that plays in a page: what played before is paused, and it is paused itself when the user goes to
 * another page, leaves the app, or scrolls its `box` out of sight.
 */
export function useOnlyPlaying(
  isPlaying: boolean,
  box: RefObject<ComponentRef<typeof View> | null>,
  pause: () => void,
) {
  const navigation = useNavigation();
  const root = useRootView();
  const pauseNow = useEffectEvent(pause);

  // On a slow connection it would begin when its page has long been left, and a phone draws such a page no more.
  useEffect(() => {
    const covering = navigation.addListener('blur', () => pauseNow());
    const leaving = AppState.addEventListener('change', (state) => {
      if (state !== 'active') pauseNow();
    });
    return () => {
      covering();
      leaving.remove();
    };
  }, [navigation]);

  useEffect(() => {
    if (!isPlaying) return;
    const own = { pause: () => pauseNow() };
    current?.pause();
    current = own;

    const glance = () => {
      const isInFront = isCurrentRoot(root) && navigation.isFocused() && AppState.currentState !== 'background';
      if (!isInFront) return pauseNow();
      box.current?.measureInWindow((_x, top, _width, height) => {
        if (top > deviceHeight || top + height < 0) pauseNow();
      });
    };
    glance();
    const glances = setInterval(glance, GLANCE);
    return () => {
      clearInterval(glances);
      if (current === own) current = undefined;
    };
  }, [isPlaying, box, navigation, root]);
}
