import { UpLoadImgHW } from '#/components/media/upload/UpLoadImgHW';
import { Text } from '#/kit';
import { recipeDrafts } from '#/screens/recipe/recipeDrafts';
import { useRecipeStore } from '#/screens/recipe/recipeStore';
import { Analytics } from '#/services/analytics/Analytics';
import { userStore } from '#/store/userStore';

type Props = { date: string; pictures: readonly string[] };

const MOST = 9;

/** The pictures of the day that is written. */
export function RecipeEdit({ date, pictures }: Props) {
  const recipe = useRecipeStore();
  const drafts = recipeDrafts(userStore());
  const { edit } = recipe.getState();
  const isWritten = () => recipe.getState().cookDate === date;

  /** They may arrive when another day is written: they are for the one that they were picked for. */
  const add = (all: readonly { url: string }[]) => {
    Analytics.track('recipe_edit_addimage_click');
    const added = all.slice(pictures.length).map(({ url }) => url);
    if (isWritten()) edit(({ cookPictureList }) => ({ cookPictureList: [...cookPictureList, ...added] }));
    else void drafts.addPictures(date, added);
  };
  const count = (isUploading: boolean) =>
    recipe.setState(({ uploads }) => ({
      uploads: isUploading ? [...uploads, date] : uploads.filter((_, place) => place !== uploads.indexOf(date)),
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
        maxCount={MOST}
        pickerOptions={{ maxSelectedAssets: MOST - pictures.length }}
        imageArr={pictures.map((url) => ({ url }))}
        changeHandle={add}
        delImg={remove}
        onUploading={count}
      />
    </>
  );
}
