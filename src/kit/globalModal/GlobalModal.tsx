import { useEffect, useReducer } from 'react';
import { Overlay } from '#/kit/overlay/Overlay';
import { platformTime } from '#/utils/platformTime';
import { listenToGlobalModal } from './events';
import { ModalWindow } from './ModalWindow';
import { closedModal, globalModalReducer } from './queue';

/** Shows contents over every screen while a long task runs, one at a time; see `showGlobalModal`. */
export function GlobalModal() {
  const [state, dispatch] = useReducer(globalModalReducer, closedModal);
  useEffect(
    () =>
      listenToGlobalModal(
        (entry) => dispatch({ type: 'show', entry, now: platformTime() }),
        (modalKey) => dispatch({ type: 'hide', modalKey }),
      ),
    [],
  );

  if (state.queue.length === 0) return null;
  return (
    <Overlay onBack={() => dispatch({ type: 'back' })}>
      <ModalWindow state={state} dispatch={dispatch} />
    </Overlay>
  );
}
