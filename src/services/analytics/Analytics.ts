import { sendSensorsEvent } from './bridge';
import type { EventProperties } from './eventNames';

/** The features' named events. A timer's start and end measure the time between them, such as that spent on a page. */
export const Analytics = {
  track: (event: string, properties?: EventProperties) => sendSensorsEvent('track', event, properties),
  trackTimerStart: (event: string) => sendSensorsEvent('timerStart', event),
  trackTimerEnd: (event: string, properties?: EventProperties) => sendSensorsEvent('timerEnd', event, properties),
};
