import { type MessageToast, toastConfig } from './toastConfig';
import { toastSlot } from './toastSlot';

const slot = toastSlot();

/** Messages that look different for each `type`, unlike the short ones of `toast`. A new message replaces the one before. */
export const messageToast = {
  show(message: MessageToast) {
    const isPopup = message.type === 'popup';
    const Toast = toastConfig[message.type];
    slot.show(<Toast {...message} onClose={slot.hide} />, {
      ms: isPopup || message.autoHide === false ? undefined : 4000,
      modal: isPopup,
    });
  },
  hide: slot.hide,
};
