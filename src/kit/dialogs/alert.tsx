import { openModal } from '#/kit/modal/openModal';
import { type DialogAction, DialogCard, type DialogContent } from './DialogCard';

type Notice = DialogContent & {
  /** The way out first, the main one last. Each closes the notice, and then does what it says. */
  actions?: readonly Pick<DialogAction, 'text' | 'isQuiet' | 'onPress'>[];
};

/** Says something that the user has to answer. Its buttons close it, and so does the returned function, once it is out of date. */
export function alert({ actions = [{ text: '确定' }], ...card }: Notice) {
  const choices = actions.map(({ onPress, ...look }) => ({
    ...look,
    onPress: () => {
      if (modal.close()) onPress?.();
    },
  }));
  const modal = openModal({ children: <DialogCard {...card} actions={choices} /> });
  return modal.close;
}
