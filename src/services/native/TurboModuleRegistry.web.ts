import type { TurboModule } from 'react-native';

type Page = { hostModules?: Record<string, TurboModule> };

/** The browser's host sets `hostModules` before the screens load. */
export const TurboModuleRegistry = {
  get: <Spec extends TurboModule>(name: string) => ((globalThis as Page).hostModules?.[name] ?? null) as Spec | null,
};
