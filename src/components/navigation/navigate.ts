import { CommonActions, type NavigationContainerRef, type ParamListBase, StackActions } from '@react-navigation/native';
import { targetRoot } from '#/kit/overlay/rootViews';
import type { StackName, Target } from './routes';

type Root = { readonly current: NavigationContainerRef<ParamListBase> | null };

/** The navigation of each open root view, by the view's symbol. */
const roots = new Map<symbol | undefined, Root>();

/** The navigation of the current root view, for code that has no navigation handle of its own. */
export const navigationRef: Root = {
  get current() {
    return roots.get(targetRoot())?.current ?? null;
  },
};

/** Registers the navigation of a root view until the returned function is called. */
export function enterRoot(root: symbol | undefined, navigation: Root) {
  roots.set(root, navigation);
  return () => {
    roots.delete(root);
  };
}

const ready = () => (navigationRef.current?.isReady() ? navigationRef.current : undefined);

/** Goes to a screen of another stack. If that stack is already open, goes back to it. */
export const navigate = <Stack extends StackName>(stack: Stack, target?: Target<Stack>) =>
  ready()?.dispatch(CommonActions.navigate(stack, target, { pop: true }));

/** Opens the stack on top, even if it is already open. */
export const push = <Stack extends StackName>(stack: Stack, target?: Target<Stack>) =>
  ready()?.dispatch(StackActions.push(stack, target));

export const replace = <Stack extends StackName>(stack: Stack, target?: Target<Stack>) =>
  ready()?.dispatch(StackActions.replace(stack, target));

/** Replaces the stack `over` by another one; all of them, if it is open several times in a row. What lies above them stays. */
export function replaceAll<Stack extends StackName>(over: StackName, stack: Stack, target: Target<Stack>) {
  const root = ready()?.getRootState();
  if (!root) return;
  const last = root.routes.findLastIndex(({ name }) => name === over);
  const below = root.routes.slice(0, root.routes.findLastIndex(({ name }, place) => name !== over && place < last) + 1);
  const routes = [...below, { name: stack, params: target }, ...root.routes.slice(last + 1)];
  navigationRef.current?.dispatch(CommonActions.reset({ ...root, routes, index: routes.length - 1 }));
}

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
