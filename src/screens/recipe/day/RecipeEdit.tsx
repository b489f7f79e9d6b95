import { UpLoadImgHW } from '#/components/media/upload/UpLoadImgHW';
import { Text } from '#/kit';
import { recipeDrafts } from '#/screens/recipe/recipeDrafts';
import { editingStoreOf, uploads, useRecipeStore } from '#/screens/recipe/recipeStore';
import { Analytics } from '#/services/analytics/Analytics';
import { userStore } from '#/store/userStore';

type Props = { date: string; pictures: readonly string[] };

const MAX_PICTURES = 9;

/** The pictures of the day that is being edited. */
export function RecipeEdit({ date, pictures }: Props) {
  const recipe = useRecipeStore();
  const drafts = recipeDrafts(userStore());
  const { edit } = recipe.getState();

  /** Adds uploaded pictures to the day for which they were picked, even if the user is on another day or page by then. */
  const add = (all: readonly { url: string }[]) => {
    Analytics.track('recipe_edit_addimage_click');
    const added = all.slice(pictures.length).map(({ url }) => url);
    const store = editingStoreOf(date, recipe)?.getState();
    if (store) store.edit(({ cookPictureList }) => ({ cookPictureList: [...cookPictureList, ...added] }));
    else void drafts.addPictures(date, added);
  };
  const countUploads = (isUploading: boolean) =>
    uploads.setState(({ days }) => ({
      days: isUploading ? [...days, date] : days.filter((_, position) => position !== days.indexOf(date)),
    }));
  const remove = (index: number) =>
    edit(({ cookPictureList }) => ({ cookPictureList: cookPictureList.filter((_, other) => other !== index) }));

  return (
    <>
      <Text role="heading" variant="h2">
        食谱图片
      </Text>
      <UpLoadImgHW
        module="recipe"
        maxCount={MAX_PICTURES}
        pickerOptions={{ maxSelectedAssets: MAX_PICTURES - pictures.length }}
        imageArr={pictures.map((url) => ({ url }))}
        changeHandle={add}
        delImg={remove}
        onUploading={countUploads}
      />
    </>
  );
}
