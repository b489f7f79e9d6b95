import { DeviceEventEmitter } from 'react-native';
import { useAppEvent } from '#/components/navigation/useAppEvent';
import { isCurrentRoot, useRootView } from '#/kit';
import type { Id } from '#/services/serviceAddresses';

/** The chosen background or music; the id "0" stands for none. */
export type BackgroundChoice =
  { backgroundId: Id; bgColor: string; headerPic: string; bottomPic: string } | { musicId?: Id };

const EVENT = 'getBackground';

/** Sends a choice to the preview, from its own panel or from the music library above it. */
export const announceChoice = (choice: BackgroundChoice) => DeviceEventEmitter.emit(EVENT, choice);

export function useBackgroundChoice(onChoice: (choice: BackgroundChoice) => void) {
  const root = useRootView();
  useAppEvent(EVENT, (choice: BackgroundChoice) => {
    // Another root view may hold the preview of another notice.
    if (isCurrentRoot(root)) onChoice(choice);
  });
}
