import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type ReactNode, useContext, useLayoutEffect, useRef } from 'react';
import { MessagePlace } from '#/kit/messagePlace';
import { useRootView } from './OverlayRoot';
import { type OverlayHandle, showOverlay } from './overlays';
import { useScreen } from './useScreen';

type Props = {
  children: ReactNode;
  /** Blocks touches and the back key for everything below. */
  isModal?: boolean;
  /** Hides the children, but keeps them mounted with their state. */
  isHidden?: boolean;
  onBack?: () => void;
};

/**
 * Renders its children above the screens of its root view while it is mounted. They still belong to the screen around it: they
 * have its navigation and route, and are hidden while another screen covers it.
 */
export function Overlay({ children, isModal = true, isHidden = false, onBack }: Props) {
  const root = useRootView();
  const { navigation, route, isFocused } = useScreen();
  const messagePlace = useContext(MessagePlace);
  const overlay = useRef<OverlayHandle>(null);

  useLayoutEffect(() => {
    const shown = showOverlay(null, { root });
    overlay.current = shown;
    return shown.remove;
  }, [root]);
  useLayoutEffect(() => {
    const node = (
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={route}>
          <MessagePlace value={messagePlace}>{children}</MessagePlace>
        </NavigationRouteContext>
      </NavigationContext>
    );
    overlay.current?.update({ node, onBack, modal: isModal, isHidden: isHidden || !isFocused });
  }, [children, navigation, route, messagePlace, onBack, isModal, isHidden, isFocused]);
  useLayoutEffect(() => {
    if (!isHidden) overlay.current?.raise();
  }, [isHidden]);

  return null;
}
