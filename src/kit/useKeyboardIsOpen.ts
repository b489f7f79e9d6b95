/*
 * Follows the keyboard's show and hide events; the answer starts as false, even if the keyboard
 * was already open at mounting.
 */
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

export function useKeyboardIsOpen() {
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setIsOpen(true)),
      Keyboard.addListener('keyboardDidHide', () => setIsOpen(false)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return isOpen;
}
