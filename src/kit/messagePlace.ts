import { createContext, useContext } from 'react';
import type { ToastPosition } from './ToastPlace';
import { toast } from './toast';

/** The position at which the screens inside show their short messages. */
export const MessagePlace = createContext<ToastPosition>('middle');

/**
 * Shows a short message at the position that the stack's table names in `messages`: for components that several features share.
 * A screen calls `toast` itself.
 */
export const useToast = () => toast[useContext(MessagePlace)];
