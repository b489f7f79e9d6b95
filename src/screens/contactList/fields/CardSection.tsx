import { ListSection, TextItem } from '#/kit';
import { addCardRow, type CardDraft, findInvalidCard } from './cards';
import { AddRow, DeleteButton } from './rowButtons';

type Props = {
  cards: CardDraft[];
  /** The error message for the first invalid card number. */
  problem?: string;
  onChange: (edit: (cards: CardDraft[]) => CardDraft[]) => void;
};

const MAX_CARDS = 10;

/** The form rows for the attendance card numbers of a child or a member of staff. */
export const CardSection = ({ cards, problem, onChange }: Props) => (
  <ListSection>
    {cards.map(({ id, name }, index) => {
      const title = `考勤卡号${index + 1}`;
      const remove = () => onChange((before) => before.filter((card) => card.id !== id));
      return (
        <TextItem
          key={id}
          title={title}
          problem={index === findInvalidCard(cards) ? problem : undefined}
          left={index > 0 && <DeleteButton name={title} onPress={remove} />}
          value={name}
          onChangeText={(text) =>
            onChange((before) => before.map((card) => (card.id === id ? { ...card, name: text } : card)))
          }
          placeholder="请填写考勤卡号"
          maxLength={10}
        />
      );
    })}
    {cards.length < MAX_CARDS && <AddRow title="添加考勤卡" onPress={() => onChange(addCardRow)} />}
  </ListSection>
);
