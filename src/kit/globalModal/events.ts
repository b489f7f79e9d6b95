import type { ComponentType } from 'react';
import { DeviceEventEmitter } from 'react-native';

export type GlobalModalEntry = {
  modalKey?: string;
  /** Rendered without props: it reads its data from a store. */
  Component: ComponentType;
  /** Removed when another entry is shown, instead of waiting under it. */
  skipQueue?: boolean;
};

const SHOW = 'show_global_modal';
const HIDE = 'hide_global_modal';

/** Shows a content over every screen, in all open root views. */
export function showGlobalModal(entry: GlobalModalEntry) {
  DeviceEventEmitter.emit(SHOW, entry);
}

export function hideGlobalModal(modalKey: string) {
  DeviceEventEmitter.emit(HIDE, modalKey);
}

export function listenToGlobalModal(onShow: (entry: GlobalModalEntry) => void, onHide: (modalKey: string) => void) {
  const subscriptions = [DeviceEventEmitter.addListener(SHOW, onShow), DeviceEventEmitter.addListener(HIDE, onHide)];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}
