import { useEffect, useRef } from 'react';
import { Image, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { recipeImages } from '#/assets/images/recipe';
import { WeekStrip } from '#/components/controls/WeekStrip';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import type { SheetHandle } from '#/kit';
import { dayIn, editedDay, isFilled, weekOf, zerosOf } from '#/screens/recipe/cookbook';
import { RecipeList } from '#/screens/recipe/day/RecipeList';
import { calculateAllNutrition } from '#/screens/recipe/nutrition';
import { getCookbooksInfo, getNutritionStandard } from '#/screens/recipe/requests/cookbooks';
import { useIsUse } from '#/screens/recipe/useIsUse';
import { reportUMeng } from '#/services/host';
import { useDay, useOnNewDay } from '#/services/useToday';
import { px } from '#/theme';
import { CopySheet } from './CopySheet';
import { DayBar } from './DayBar';
import { DayTabs } from './DayTabs';
import { EmptyDay } from './EmptyDay';
import { NutritionTable } from './NutritionTable';
import { useDayActions } from './useDayActions';
import { useDayEditing } from './useDayEditing';
import { useDayLink } from './useDayLink';
import { usePermissions } from './usePermissions';
import { usePublishing } from './usePublishing';

/** The school's daily menu. The kitchen edits and publishes it here; everybody else reads it. */
export function IndexScreen({ route, navigation }: ScreenProps<'RecipeStack', { date: string }>) {
  const may = usePermissions();
  const editing = useDayEditing();
  const isEditing = editing.cookDate !== '';
  const [date, setDate] = useDay(route.params?.date);
  if (isEditing && date !== editing.cookDate) setDate(editing.cookDate); // the edited day stays on the page past midnight
  useEffect(() => reportUMeng('recipe_homepage'), []);

  const isUse = useIsUse();
  const week = useRequest(getCookbooksInfo, [weekOf(date)]);
  useOnNewDay(() => void week.reload());
  const standard = useRequest(getNutritionStandard, [], { when: isUse });
  const zeros = zerosOf(standard.data);
  const dayOf = (each: string) => dayIn(week.data ?? [], each);
  const isPublished = isFilled(dayOf(date));

  const { publish, isPublishing } = usePublishing(editing, zeros);
  const { remove, copyDay, copyWeek } = useDayActions(date, week, zeros);
  const share = useDayLink(date, isUse);
  const copySheet = useRef<SheetHandle>(null);
  const copy = () => {
    reportUMeng('recipe_copy');
    copySheet.current?.show();
  };
  /** Ends the editing, then runs `next`; does nothing if the user chooses to go on editing. */
  const afterEditing = (next: () => unknown) => async () => {
    if (await editing.leave()) next();
  };
  const edit = () => editing.begin(date);

  useHeaderButton(may.staff ? '食谱设置' : '分享', may.staff ? () => navigation.navigate('SetRecipeScreen') : share, {
    icon: may.staff ? commonImages.setIcon : commonImages.shareIcon,
  });

  const renderDay = () => {
    if (!isEditing && !isPublished)
      return <EmptyDay publishing={may.publish ? { onBegin: edit, onCopy: copy } : undefined} />;
    const day = isEditing ? editing : editedDay(dayOf(date));
    const meals = <RecipeList key={date} date={date} day={day} edit={isEditing} isUse={isUse} />;
    if (!isUse) return meals;
    const total = calculateAllNutrition(day.recipeSectionList);
    // The key brings back the tab with the meals when editing starts.
    return (
      <DayTabs key={String(isEditing)} meals={meals} nutrition={<NutritionTable standard={standard} total={total} />} />
    );
  };
  return (
    <Container>
      <WeekStrip
        selectedDate={date}
        title={`${date.slice(0, 4)}年${date.slice(5, 7)}月`}
        onChangeDate={(day) => afterEditing(() => setDate(day))()}
        daySize={px(28)}
        renderMark={(each) => isFilled(dayOf(each)) && <MealMark />}
      />
      <View style={{ flex: 1 }}>{isEditing ? renderDay() : <Loaded request={week}>{renderDay}</Loaded>}</View>
      {may.staff && (isEditing || isPublished) && (
        <DayBar
          may={may}
          isEditing={isEditing}
          isPublishing={isPublishing}
          on={{ publish, edit: afterEditing(edit), remove: afterEditing(remove), copy: afterEditing(copy), share }}
        />
      )}
      <CopySheet ref={copySheet} date={date} isFilled={isPublished} onCopyDay={copyDay} onCopyWeek={copyWeek} />
    </Container>
  );
}

const MealMark = () => (
  <Image source={recipeImages.mealIcon} aria-label="有食谱" style={{ width: px(14), height: px(14) }} />
);
