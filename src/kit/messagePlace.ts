import { createContext, useContext } from 'react';
import type { ToastPosition } from './ToastPlace';
import { toast } from './toast';

/** Where the short messages of the screens in it show. */
export const MessagePlace = createContext<ToastPosition>('middle');

/**
 * Says something short where the stack's table wants it (`messages`): for what several features share. A screen knows the
 * place itself, and calls `toast`.
 */
export const useSay = () => toast[useContext(MessagePlace)];
