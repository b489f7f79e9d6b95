import { type ComponentProps, useState } from 'react';
import { StyleSheet } from 'react-native';
import { openModal } from '#/kit/modal/openModal';
import { type OnConfirm, useConfirmOnce } from '#/kit/modal/useConfirmOnce';
import { TextArea } from '#/kit/TextArea';
import { TextInput } from '#/kit/TextInput';
import { DialogCard, type DialogContent } from './DialogCard';

type Question = DialogContent & {
  confirmText?: string;
  cancelText?: string;
  /** Called when the user confirms. The dialog closes when it has finished, and stays open if it fails or returns false. */
  onConfirm?: OnConfirm<string>;
  /** Closes the dialog when it is aborted, as if the user had pressed "取消". */
  signal?: AbortSignal;
};

/** With `rows` the field has several lines. */
type Field = Pick<
  ComponentProps<typeof TextArea>,
  'placeholder' | 'maxLength' | 'counter' | 'keyboardType' | 'rows'
> & {
  /** The text in the field at first. */
  text?: string;
};

/**
 * Asks the user to confirm something, and returns whether they did. The back key and a tap beside the dialog don't close it.
 */
export async function confirm(question: Question): Promise<boolean> {
  return (await ask(question)) !== undefined;
}

/** Asks for a text, and returns it as it was typed; undefined after "取消". */
export function prompt({ text, placeholder, maxLength, counter, keyboardType, rows, ...question }: Question & Field) {
  return ask(question, { text, placeholder, maxLength, counter, keyboardType, rows });
}

function ask({ signal, ...question }: Question, field?: Field): Promise<string | undefined> {
  return new Promise((resolve) => {
    const answer = (text?: string) => {
      modal.close();
      resolve(text);
    };
    const modal = openModal({ children: <QuestionCard {...question} field={field} onAnswer={answer} /> });
    signal?.addEventListener('abort', () => answer());
  });
}

type Props = Omit<Question, 'signal'> & { field?: Field; onAnswer: (text?: string) => void };

function QuestionCard({ confirmText = '确定', cancelText = '取消', field, onConfirm, onAnswer, ...card }: Props) {
  const { text: start = '', ...input } = field ?? {};
  const [text, setText] = useState(start);
  const { isBusy, confirm } = useConfirmOnce(onConfirm, onAnswer);
  const Input = field?.rows ? TextArea : TextInput;
  return (
    <DialogCard
      {...card}
      actions={[
        { text: cancelText, isQuiet: true, isDisabled: isBusy, onPress: () => onAnswer() },
        { text: confirmText, isBusy, onPress: () => confirm(text) },
      ]}
    >
      {field && <Input {...input} boxed autoFocus value={text} onChangeText={setText} style={styles.field} />}
    </DialogCard>
  );
}

const styles = StyleSheet.create({ field: { alignSelf: 'stretch' } });
