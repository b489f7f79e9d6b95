import { useAction } from '#/components/requests/useAction';
import { Button, ListRow } from '#/kit';
import { type CardOwner, changeCards } from '#/services/requests/terminal';

type Props = {
  owner: CardOwner;
  numbers: readonly string[];
};

/** A person's attendance cards, each with a button to unbind it. */
export function CardRows({ owner, numbers }: Props) {
  const removal = useAction(
    (number: string) => changeCards(owner, (cards) => cards.filter((card) => card !== number)),
    {
      confirms: { title: '确认解绑?', content: '解绑后此卡将不能用于考勤打卡' },
      success: '解绑成功',
    },
  );
  return [...new Set(numbers)].map((number) => (
    <ListRow
      key={number}
      title={`考勤卡：${number}`}
      right={<Button type="secondary" size="small" title="解绑" onPress={() => void removal.run(number)} />}
    />
  ));
}
