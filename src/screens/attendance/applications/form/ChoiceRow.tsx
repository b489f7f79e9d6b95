import type { ComponentProps } from 'react';
import { useAnswers } from '#/components/requests/useAnswers';
import type { RequestState } from '#/components/requests/useRequest';
import { FormItem, pickOptions, toast } from '#/kit';

type Props<Row> = Pick<ComponentProps<typeof FormItem>, 'title' | 'value' | 'problem'> & {
  /** What there is to choose from. */
  request: RequestState<readonly Row[]>;
  optionOf: (row: Row) => { label: string; value: string };
  /** The value of the option that the wheel starts at. */
  chosen?: string;
  onChoose: (row: Row) => void;
  /** Heads the wheel. */
  question: string;
  /** Said where there is nothing to choose. */
  none: string;
};

/** A field for one of the records that the platform names. A tap asks again for a list that has not come. */
export function ChoiceRow<Row>({ request, optionOf, chosen = '', onChoose, question, none, ...item }: Props<Row>) {
  const { data, isLoading, hasFailed, reload } = request;
  const answers = useAnswers();
  const choose = async () => {
    if (!data) return isLoading ? undefined : void answers.retry(reload);
    if (data.length === 0) return toast.bottom(none);
    const options = data.map((row) => ({ ...optionOf(row), row }));
    const [option] = (await pickOptions({ title: question, options, value: [chosen] })) ?? [];
    if (option) onChoose(option.row);
  };
  const waiting = hasFailed && !isLoading ? '加载失败，点击重试' : '加载中...';
  return (
    <FormItem
      {...item}
      isRequired
      placeholder={data ? (data.length > 0 ? '请选择' : none) : waiting}
      onPress={() => void choose()}
    />
  );
}
