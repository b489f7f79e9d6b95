import { CommonActions, type NavigationContainerRef, type ParamListBase, StackActions } from '@react-navigation/native';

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

/** Goes to the named route: back to an open one where there is one. */
export const navigate = (name: string, params?: object) =>
  ready()?.dispatch(CommonActions.navigate(name, params, { pop: true }));

/** Always opens a new one on top. */
export const push = (name: string, params?: object) => ready()?.dispatch(StackActions.push(name, params));

export const replace = (name: string, params?: object) => ready()?.dispatch(StackActions.replace(name, params));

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
