import type { Boot } from '../boot.ts';
import { calls, hostModules } from './calls.ts';
import { hold, simulateCamera } from './camera.ts';
import { setClock } from './clock.ts';
import { simulateDialer } from './dialer.ts';
import { home, homeHeader } from './home.ts';
import { openLink } from './links.ts';
import { simulatedModules } from './modules.ts';
import { closeTop, emit, openRootView, pressBack, screenLayer } from './rootViews.ts';
import { worldControls } from './worldControls.ts';
import { worldStorage } from './worldStorage.ts';

declare global {
  interface Window {
    /** Controls the phone: for people in the console, the panel and tests. */
    host: ReturnType<typeof phone>;
  }
}

/** Starts the phone: the host's home, with the root views above it. */
export function phone(boot: Boot) {
  const { modules, controls } = hostModules(simulatedModules(boot));
  const worldMethods = worldControls(boot, () =>
    document.querySelector('.home header')?.replaceWith(homeHeader(boot, worldMethods.switchChild)),
  );
  setClock(boot, boot.world.timeShift);
  simulateDialer();
  simulateCamera();
  Object.defineProperty(window, 'localStorage', { value: worldStorage(boot.world.name, boot.app) });
  // The phone's screen is this page, not the computer's.
  Object.defineProperty(window, 'screen', { value: { width: innerWidth, height: innerHeight } });
  const host = { calls, ...controls, ...worldMethods, emit, open: openLink, back: pressBack, close: closeTop, hold };
  Object.assign(window, { appSettings: boot.settings, hostModules: modules, host });

  document.body.className = `phone ${boot.brand === 2 ? 'teal' : boot.app}`;
  document.body.append(home(boot, worldMethods.switchChild));
  // Decodes the address only once, so that the link keeps its own encoding.
  const link = /[?&]open=([^&]*)/.exec(location.search)?.[1];
  if (link !== undefined) void openRootView(decodeURIComponent(link));
  else screenLayer().catch(() => {}); // so that the first tap opens at once
  if (boot.os === 'android')
    addEventListener('keydown', ({ key }) => {
      if (key === 'Escape') pressBack();
    });
  return host;
}
