import { NavigationContext, NavigationRouteContext, StackActions } from '@react-navigation/native';
import { type ContextType, useContext } from 'react';
import { coverRoot, inRoot, useRootView, whenCurrent } from '#/kit';
import { onBackPressed } from '#/services/host';
import { onNextReturn } from './useOnReturn';
import { leaveWithoutAsking } from './useUnsavedChanges';

/** The page of a component, for work that closes the page when it is done. */
export function usePage() {
  const navigation = useContext(NavigationContext); // undefined outside the screens
  const route = useContext(NavigationRouteContext);
  const root = useRootView();
  const isFirst = () => !navigation?.canGoBack();
  const cover = (text?: string) => coverRoot(root, text);
  const close = (leave?: () => void) => {
    if (leave) inRoot(root, () => leaveWithoutAsking(root, leave));
    else if (navigation && route) closeScreen(navigation, route.key, root);
  };
  return {
    /** Blocks the page, so that nobody leaves or changes it, until the returned function is called. */
    cover,
    /** Whether the host closes the root view together with the page. Its own page may come next, where no toast is visible. */
    isFirst,
    /** Whether the page is the one that its root view shows now. */
    isShown: () => navigation?.isFocused() !== false,
    /** In `run`, `navigate`, `alert` and the like act on the page's own root view, even if another is in front by now. */
    runInRoot: (run: () => void) => inRoot(root, run),
    /** Closes the page without asking about unsaved changes. `leave` replaces going back. */
    close,
    /**
     * Like `close`, but `time` ms later, so that a message can be read first. If the work has launched something above the page
     * (`hasLaunched`), the host would close that instead: so a first page waits until the user is back.
     */
    async closeLater(time: number, hasLaunched: boolean, leave?: () => void) {
      if (hasLaunched && isFirst()) await new Promise<void>(onNextReturn);
      else if (time > 0) {
        const uncover = cover();
        await new Promise((resolve) => setTimeout(resolve, time));
        uncover();
      }
      close(leave);
    },
  };
}

type Screen = NonNullable<ContextType<typeof NavigationContext>>;

/**
 * Closes only this screen. If others lie above it, it is removed from below them; the first screen of a stack waits until the
 * user comes back to it. So does the last screen of a root view, because the host always closes the root view in front.
 */
function closeScreen(screen: Screen, key: string, root: symbol | undefined) {
  const { routes, key: stack } = screen.getState();
  const place = routes.findIndex((route) => route.key === key);
  if (place < 0) return; // the user has left it
  if (!screen.isFocused()) {
    if (place > 0) return leaveWithoutAsking(root, () => screen.dispatch({ ...StackActions.pop(), target: stack }));
    const stop = screen.addListener('focus', () => {
      stop();
      closeScreen(screen, key, root);
    });
  } else if (screen.canGoBack()) leaveWithoutAsking(root, screen.goBack);
  else whenCurrent(root, () => leaveWithoutAsking(root, onBackPressed));
}
