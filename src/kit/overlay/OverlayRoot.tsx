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
import { closeRoot, openRoot, touchRoot } from './rootViews';

const RootContext = createContext<symbol | undefined>(undefined);

/** The root view that a component lies in: for overlays that it shows when another one may be the current one. */
export const useRootView = () => useContext(RootContext);

/** Wraps one root view and draws its overlays above the screens. Several root views are open at once. */
export function OverlayRoot({ children }: { children: ReactNode }) {
  const [root] = useState(() => Symbol('root view'));
  return (
    <RootContext value={root}>
      <View
        style={styles.fill}
        onStartShouldSetResponderCapture={() => {
          touchRoot(root);
          return false;
        }}
      >
        <Registration root={root} />
        <Layers root={root}>{children}</Layers>
      </View>
    </RootContext>
  );
}

/** Stands before the screens because effects run in this order: an effect of a screen can already show something. */
function Registration({ root }: { root: symbol }) {
  useLayoutEffect(() => {
    openRoot(root);
    return () => closeRoot(root);
  }, [root]);
  return null;
}

/** Apart from the root, so that showing something doesn't draw the screens again. */
function Layers({ root, children }: { root: symbol; children: ReactNode }) {
  useSyncExternalStore(subscribeToOverlays, getOverlays);
  const overlays = overlaysOf(root);
  // Screen readers, like fingers, reach nothing below the topmost modal.
  const ground = overlays.findLastIndex((entry) => entry.modal && !entry.isHidden);
  return (
    <>
      {/* A box of its own: the elevations and levels of the screens must not count among the overlays. */}
      <View collapsable={false} aria-hidden={ground >= 0} style={styles.fill}>
        {children}
      </View>
      {overlays
        .map((entry, level) => <OverlayLayer key={entry.id} entry={entry} level={level} isCovered={level < ground} />)
        // Raised by level, not by place: a browser that moves an element forgets how far it was scrolled.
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
  // Not `display: 'none'`, which would cost lists and wheels their place. A browser's Tab key needs the second word.
  hidden: { opacity: 0, visibility: 'hidden' } as ViewStyle,
});
