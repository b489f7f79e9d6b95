import { openModal, ScrollView, SheetHeader } from '#/kit';
import type { RecipeDish } from '#/screens/recipe/requests/dishes';
import { px } from '#/theme';
import { GramFields } from './GramFields';
import { useGrams } from './useGrams';

/** Asks for the grams of each ingredient in a dish. Returns the dish with these grams, or undefined on "取消". */
export const askGrams = (dish: RecipeDish) =>
  new Promise<RecipeDish | undefined>((resolve) => {
    const answer = (edited?: RecipeDish) => {
      modal.close();
      resolve(edited);
    };
    const modal = openModal({
      position: 'bottom',
      children: <IngredientsWeightAlert dishData={dish} onAnswer={answer} />,
    });
  });

type Props = { dishData: RecipeDish; onAnswer: (edited?: RecipeDish) => void };

function IngredientsWeightAlert({ dishData, onAnswer }: Props) {
  const { getDish, ...fields } = useGrams(dishData);
  const confirm = () => {
    const dish = getDish();
    if (dish) onAnswer(dish);
  };
  return (
    <>
      <SheetHeader title={`${dishData.dishName}食材净量`} onCancel={() => onAnswer()} onConfirm={confirm} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={{ flexGrow: 0 }}
        contentContainerStyle={{ paddingBottom: px(12) }}
      >
        <GramFields {...fields} autoFocus />
      </ScrollView>
    </>
  );
}
