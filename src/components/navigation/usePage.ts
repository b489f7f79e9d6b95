import { NavigationContext, NavigationRouteContext, StackActions } from '@react-navigation/native';
import { type ContextType, useContext } from 'react';
import { coverRoot, inRoot, useRootView, whenCurrent } from '#/kit';
import { onBackPressed } from '#/services/host';
import { onNextReturn } from './useReturn';
import { leaveFreely } from './useUnsavedChanges';

/** The page that a component lies in, for work that ends by closing it. */
export function usePage() {
  const navigation = useContext(NavigationContext); // there is none above the screens
  const route = useContext(NavigationRouteContext);
  const root = useRootView();
  const isFirst = () => !navigation?.canGoBack();
  const cover = (text?: string) => coverRoot(root, text);
  const close = (leave?: () => void) => {
    if (leave) inRoot(root, () => leaveFreely(root, leave));
    else if (navigation && route) closeScreen(navigation, route.key, root);
  };
  return {
    /** Nobody leaves it or changes what it holds until the returned function is called. */
    cover,
    /** Whether the host closes its root view with it. A page of the host may come next, where no words of ours show. */
    isFirst,
    /** Whether it is the one that its root view shows. */
    isShown: () => navigation?.isFocused() !== false,
    /** Runs what goes on from it: `navigate`, `alert` and the like mean its own root view, whichever lies in front by now. */
    goOn: (run: () => void) => inRoot(root, run),
    /** Closes it without a question, in the way of `leave` where going back isn't the way. */
    close,
    /**
     * Closes it like `close`, `time` ms from now: what was said can be read first. Where it `hasLaunched` something, the host
     * would close that in its place, so a first page waits until the user is back.
     */
    async closeLater(time: number, hasLaunched: boolean, leave?: () => void) {
      if (hasLaunched && isFirst()) await new Promise<void>(onNextReturn);
      else if (time > 0) {
        const uncover = cover();
        await new Promise((goOn) => setTimeout(goOn, time));
        uncover();
      }
      close(leave);
    },
  };
}

type Screen = NonNullable<ContextType<typeof NavigationContext>>;

/**
 * Closes one screen and no other. One that is covered by now goes from below; where it is the first of its stack, it waits
 * until the user comes back to it, as does the last of a root view, because the host closes what is in front.
 */
function closeScreen(screen: Screen, key: string, root: symbol | undefined) {
  const { routes, key: stack } = screen.getState();
  const place = routes.findIndex((route) => route.key === key);
  if (place < 0) return; // the user has left it
  if (!screen.isFocused()) {
    if (place > 0) return leaveFreely(root, () => screen.dispatch({ ...StackActions.pop(), target: stack }));
    const stop = screen.addListener('focus', () => {
      stop();
      closeScreen(screen, key, root);
    });
  } else if (screen.canGoBack()) leaveFreely(root, screen.goBack);
  else whenCurrent(root, () => leaveFreely(root, onBackPressed));
}
