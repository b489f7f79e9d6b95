import { openModal } from '#/kit/modal/openModal';
import { type DialogAction, DialogCard, type DialogContent } from './DialogCard';

type Notice = DialogContent & {
  /** The button to cancel comes first, the main one last. Each closes the dialog, then calls its `onPress`. */
  actions?: readonly Pick<DialogAction, 'text' | 'isQuiet' | 'onPress'>[];
};

/**
 * Shows a message that the user has to answer. Its buttons close it. The returned function also closes it, for a message that
 * is out of date.
 */
export function alert({ actions = [{ text: '确定' }], ...card }: Notice) {
  const choices = actions.map(({ onPress, ...button }) => ({
    ...button,
    onPress: () => {
      if (modal.close()) onPress?.();
    },
  }));
  const modal = openModal({ children: <DialogCard {...card} actions={choices} /> });
  return modal.close;
}
