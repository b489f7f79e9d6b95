import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { ListRow, ListSection, Switch } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { hasPermission } from '#/services/host';
import { themeColors } from '#/theme';
import { getRecipeSet, type RecipeSetting, setRecipe } from './requests/cookbooks';

/** The setting for recipes that show the grams of each ingredient. */
export function SetRecipeScreen() {
  const stored = useRequest(getRecipeSet, []);
  const saving = useAction(
    async (setting: RecipeSetting) => {
      await setRecipe(setting);
      return setting;
    },
    { success: '修改成功', next: ({ isUse }) => isUse && Analytics.track('recipe_useweight_click') },
  );
  const [sentSetting] = saving.sentArgs(stored.answeredAt) ?? [];

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={stored}>
        {(setting) => (
          <ListSection title="食谱设置">
            <ListRow
              title="使用带量食谱"
              right={
                <Switch
                  value={(sentSetting ?? setting).isUse}
                  disabled={!hasPermission('cook_book_set')}
                  onChange={(isUse) => saving.run({ isUse })}
                />
              }
            />
          </ListSection>
        )}
      </Loaded>
    </Container>
  );
}
