import { toast } from '#/kit';
import { recipeStore } from '#/screens/recipe/recipeStore';
import { addSection, type RecipeSection } from '#/screens/recipe/sections';
import { AddLine } from './AddLine';
import { ItemSection } from './ItemSection';

type Props = { sections: readonly RecipeSection[]; isUse: boolean };

/** The meals of the day that is being edited. */
export function RecipeSectionEdit({ sections, isUse }: Props) {
  const edit = recipeStore((state) => state.edit);
  const add = () => {
    edit(({ recipeSectionList }) => ({ recipeSectionList: addSection(recipeSectionList) }));
    toast.middle('添加成功');
  };
  return (
    <>
      {sections.map((section, index) => (
        <ItemSection key={section.sectionId} itemSection={section} itemSectionIndex={index} isUse={isUse} />
      ))}
      <AddLine title="增加餐段" onPress={add} />
    </>
  );
}
