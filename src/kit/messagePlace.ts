import { createContext, useContext } from 'react';
import type { ToastPosition } from './ToastPlace';
import { toast } from './toast';

/** Where the short messages of the screens in it show. */
export const MessagePlace = createContext<ToastPosition>('middle');

/** Says something short at the place that the feature's table names. */
export const useSay = () => toast[useContext(MessagePlace)];
