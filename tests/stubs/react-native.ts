/** Stubs of what the modules without views use of react-native. Views are tested in the preview. */
const nothing = { remove() {} };

export const Platform = { OS: 'android', select: <T>(by: Record<string, T>) => by.android ?? by.native ?? by.default };
export const Dimensions = {
  get: () => ({ width: 375, height: 667, scale: 2, fontScale: 1 }),
  addEventListener: () => nothing,
};
export const PixelRatio = { get: () => 2, roundToNearestPixel: (n: number) => Math.round(n * 2) / 2 };
export const StyleSheet = { create: <T>(styles: T) => styles, hairlineWidth: 0.5, flatten: <T>(style: T) => style };
export const TurboModuleRegistry = { get: () => null, getEnforcing: () => ({}) };

const listeners = new Map<string, Set<(data?: unknown) => void>>();
export const DeviceEventEmitter = {
  emit: (event: string, data?: unknown) => {
    for (const listener of listeners.get(event) ?? []) listener(data);
  },
  addListener: (event: string, listener: (data?: unknown) => void) => {
    listeners.set(event, (listeners.get(event) ?? new Set()).add(listener));
    return { remove: () => listeners.get(event)?.delete(listener) };
  },
};

/** Tests change the state by emitting "appStateDidChange". */
export const AppState = {
  currentState: 'active',
  addEventListener: (_type: string, listener: (state?: unknown) => void) =>
    DeviceEventEmitter.addListener('appStateDidChange', listener),
};
