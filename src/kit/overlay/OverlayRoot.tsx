import {
  createContext,
  memo,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { ErrorBoundary } from '#/kit/ErrorBoundary';
import { getOverlays, type OverlayEntry, overlaysOf, removeOverlay, subscribeToOverlays } from './overlays';
import { closeRoot, openRoot, setCurrentRoot } from './rootViews';

const RootContext = createContext<symbol | undefined>(undefined);

/** The root view around a component. Needed to show overlays in it even if another root view is the current one. */
export const useRootView = () => useContext(RootContext);

/** Wraps one root view, and renders its overlays above the screens. Several root views are open at once. */
export function OverlayRoot({ children }: { children: ReactNode }) {
  const [root] = useState(() => Symbol('root view'));
  return (
    <RootContext value={root}>
      <View
        style={styles.fill}
        onStartShouldSetResponderCapture={() => {
          setCurrentRoot(root);
          return false;
        }}
      >
        <Registration root={root} />
        <Layers root={root}>{children}</Layers>
      </View>
    </RootContext>
  );
}

/** Rendered before the screens, because effects run in this order: an effect of a screen may already show an overlay. */
function Registration({ root }: { root: symbol }) {
  useLayoutEffect(() => {
    openRoot(root);
    return () => closeRoot(root);
  }, [root]);
  return null;
}

/** A component of its own, so that a new overlay doesn't re-render the screens. */
function Layers({ root, children }: { root: symbol; children: ReactNode }) {
  useSyncExternalStore(subscribeToOverlays, getOverlays);
  const overlays = overlaysOf(root);
  // Screen readers can't reach anything below the topmost modal, just as touches can't.
  const topModal = overlays.findLastIndex((entry) => entry.modal && !entry.isHidden);
  return (
    <>
      {/* A view of its own, so that `elevation` and `zIndex` of the screens don't compete with the overlays. */}
      <View collapsable={false} aria-hidden={topModal >= 0} style={styles.fill}>
        {children}
      </View>
      {overlays
        .map((entry, level) => <OverlayLayer key={entry.id} entry={entry} level={level} isCovered={level < topModal} />)
        // Ordered by `zIndex`, not by the place in the tree: in a browser an element that moves loses its scroll position.
        .sort((a, b) => Number(a.key) - Number(b.key))}
    </>
  );
}

type LayerProps = { entry: OverlayEntry; level: number; isCovered: boolean };

const OverlayLayer = memo(function OverlayLayer({ entry, level, isCovered }: LayerProps) {
  return (
    <View
      collapsable={false}
      aria-hidden={entry.isHidden || isCovered}
      pointerEvents={entry.isHidden ? 'none' : entry.modal ? 'auto' : 'box-none'}
      style={[StyleSheet.absoluteFill, { zIndex: level }, entry.isHidden && styles.hidden]}
    >
      <ErrorBoundary onRetry={() => removeOverlay(entry.id)}>{entry.node}</ErrorBoundary>
    </View>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Not `display: 'none'`: lists and wheels would lose their scroll position. `visibility` keeps a browser's Tab key out.
  hidden: { opacity: 0, visibility: 'hidden' } as ViewStyle,
});
