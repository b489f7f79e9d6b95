import type { ComponentProps } from 'react';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import type { RequestState } from '#/components/requests/useRequest';
import { FormItem, pickOptions, toast } from '#/kit';

type Props<Row> = Pick<ComponentProps<typeof FormItem>, 'title' | 'value' | 'problem'> & {
  /** The rows to choose from. */
  request: RequestState<readonly Row[]>;
  optionOf: (row: Row) => { label: string; value: string };
  /** The value of the option that is selected when the picker opens. */
  chosen?: string;
  onChoose: (row: Row) => void;
  /** The title of the picker. */
  pickerTitle: string;
  /** Shown if there is nothing to choose from. */
  emptyText: string;
};

/** A form field with a picker for rows that the platform lists. If the list failed to load, a tap loads it again. */
export function ChoiceRow<Row>({
  request,
  optionOf,
  chosen = '',
  onChoose,
  pickerTitle,
  emptyText,
  ...item
}: Props<Row>) {
  const { data, isLoading, hasFailed, reload } = request;
  const answers = useAnswerCache();
  const choose = async () => {
    if (!data) return isLoading ? undefined : void answers.retry(reload);
    if (data.length === 0) return toast.bottom(emptyText);
    const options = data.map((row) => ({ ...optionOf(row), row }));
    const [option] = (await pickOptions({ title: pickerTitle, options, value: [chosen] })) ?? [];
    if (option) onChoose(option.row);
  };
  const loadingText = hasFailed && !isLoading ? '加载失败，点击重试' : '加载中...';
  return (
    <FormItem
      {...item}
      isRequired
      placeholder={data ? (data.length > 0 ? '请选择' : emptyText) : loadingText}
      onPress={() => void choose()}
    />
  );
}
