import { CommonActions, type NavigationContainerRef, type ParamListBase, StackActions } from '@react-navigation/native';
import type { StackName, Target } from './routes';

type Root = { readonly current: NavigationContainerRef<ParamListBase> | null };

/** The open root views, the topmost last. */
const roots: Root[] = [];

/** The navigation of the topmost root view, for code that has no navigation handle of its own. */
export const navigationRef: Root = {
  get current() {
    return roots.at(-1)?.current ?? null;
  },
};

/** Puts a root view on top until the returned function is called; then the one below is meant again. */
export function enterRoot(root: Root) {
  roots.push(root);
  return () => {
    roots.splice(roots.indexOf(root), 1);
  };
}

const ready = () => (navigationRef.current?.isReady() ? navigationRef.current : undefined);

/** Goes to a screen of another stack: back to that stack where it is open. */
export const navigate = <Stack extends StackName>(stack: Stack, target?: Target<Stack>) =>
  ready()?.dispatch(CommonActions.navigate(stack, target, { pop: true }));

/** Always opens the stack anew, on top. */
export const push = <Stack extends StackName>(stack: Stack, target?: Target<Stack>) =>
  ready()?.dispatch(StackActions.push(stack, target));

export const replace = <Stack extends StackName>(stack: Stack, target?: Target<Stack>) =>
  ready()?.dispatch(StackActions.replace(stack, target));

export function goBack() {
  if (ready()?.canGoBack()) navigationRef.current?.goBack();
}

/** Keeps the first `count` stacks of the root view, or drops that many from the end when negative; one always stays. */
export function goto(count = -1) {
  const root = ready()?.getRootState();
  if (!root) return;
  const kept = root.routes.slice(0, count);
  const routes = kept.length > 0 ? kept : root.routes.slice(0, 1);
  navigationRef.current?.dispatch(CommonActions.reset({ ...root, routes, index: routes.length - 1 }));
}
