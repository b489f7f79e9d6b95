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

  useEffect(() => {
    if (!isPlaying) return;
    const own = { pause: () => pauseNow() };
    current?.pause();
    current = own;

    const glance = () => {
      if (!isCurrentRoot(root) || !navigation.isFocused()) return pauseNow();
      box.current?.measureInWindow((_x, top, _width, height) => {
        if (top > deviceHeight || top + height < 0) pauseNow();
      });
    };
    glance(); // on a slow connection it begins when its page has long been left
    const glances = setInterval(glance, GLANCE);
    const background = AppState.addEventListener('change', (state) => {
      if (state !== 'active') pauseNow();
    });
    return () => {
      clearInterval(glances);
      background.remove();
      if (current === own) current = undefined;
    };
  }, [isPlaying, box, navigation, root]);
}
