import { useState } from 'react';
import { commonImages } from '#/assets/images/common';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useReturnResult } from '#/components/navigation/useReturnResult';
import { useTitle } from '#/components/navigation/useTitle';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Button, Empty, KeyboardScrollView } from '#/kit';
import { useRecipeStore } from '#/screens/recipe/recipeStore';
import type { RecipeDish } from '#/screens/recipe/requests/dishes';
import { changeSection } from '#/screens/recipe/sections';
import type { Id } from '#/services/serviceAddresses';
import { GramFields } from './GramFields';
import { useGrams } from './useGrams';

/** `id` is the meal's. */
type Params = { id: number; dishId: Id; dishName: string };

/** Edits the grams of each ingredient in a dish. */
export function IngredientsDetailScreen({ route }: ScreenProps<'RecipeStack', Params>) {
  const { id = 0, dishId, dishName = '' } = route.params ?? {};
  const { recipeSectionList, edit } = useRecipeStore().getState();
  const [dish] = useState(() =>
    recipeSectionList
      .find(({ sectionId }) => sectionId === id)
      ?.dishList.find((one) => one.id === dishId && one.dishName === dishName),
  );
  const { getDish, isChanged, ...fields } = useGrams(dish ?? { id: '', dishName });
  useTitle(dishName);
  useUnsavedChanges(isChanged, '用量尚未保存');

  /** Replaces the dish with `now`; removes it if `now` is empty. */
  const replace = (...now: RecipeDish[]) =>
    edit(({ recipeSectionList }) => ({
      recipeSectionList: changeSection(recipeSectionList, id, ({ dishList }) => ({
        dishList: dishList.flatMap((one) => (one === dish ? now : one)),
      })),
    }));
  const saving = useReturnResult(replace);
  const removing = useReturnResult(() => replace(), {
    confirms: { title: '提示', content: '确认是否删除这个菜肴?', confirmText: '确认' },
  });
  useHeaderButton(dish && '删除', removing.run, { icon: commonImages.deleteIcon });

  const save = () => {
    const changed = getDish();
    if (changed) void saving.run(changed);
  };
  if (fields.names.length === 0) return <Empty emptyText="暂无数据食材" />;
  return (
    <Container>
      <KeyboardScrollView>
        <GramFields {...fields} />
      </KeyboardScrollView>
      <BottomBar>
        <Button size="large" title="确认" onPress={save} />
      </BottomBar>
    </Container>
  );
}
