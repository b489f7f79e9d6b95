import { openModal } from '#/kit/modal/openModal';
import { DialogCard, type DialogContent } from './DialogCard';

type Notice = DialogContent & {
  /** Each closes the notice, and then does what it says. */
  actions?: readonly { text: string; onPress?: () => void }[];
};

/** Says something that the user has to answer; nothing but its buttons closes it. */
export function alert({ actions = [{ text: '确定' }], ...card }: Notice) {
  const choices = actions.map(({ text, onPress }) => ({
    text,
    onPress: () => {
      if (modal.close()) onPress?.();
    },
  }));
  const modal = openModal({ children: <DialogCard {...card} actions={choices} /> });
}
