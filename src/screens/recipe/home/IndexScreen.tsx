import { useEffect, useRef } from 'react';
import { Image, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { recipeImages } from '#/assets/images/recipe';
import { Button } from '#/components/controls/Button';
import { WeekStrip } from '#/components/controls/WeekStrip';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { BarAction } from '#/components/page/BarAction';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import type { SheetHandle } from '#/kit';
import { dayIn, isFilled, weekOf, zerosOf } from '#/screens/recipe/cookbook';
import { RecipeList } from '#/screens/recipe/day/RecipeList';
import { calculateAllNutrition } from '#/screens/recipe/nutrition';
import { getCookbooksInfo, getNutritionStandard } from '#/screens/recipe/requests/cookbooks';
import { mergeSameMeal } from '#/screens/recipe/sections';
import { useIsUse } from '#/screens/recipe/useIsUse';
import { hasPermission, reportUMeng } from '#/services/host';
import { useDay } from '#/services/useToday';
import { isStaff, userStore } from '#/store/userStore';
import { px } from '#/theme';
import { CopySheet } from './CopySheet';
import { DayTabs } from './DayTabs';
import { EmptyDay } from './EmptyDay';
import { NutritionTable } from './NutritionTable';
import { useDayActions, useSharing } from './useDayActions';
import { usePublishing } from './usePublishing';
import { useWriting } from './useWriting';

/** What the school serves, day by day. The kitchen writes and publishes it from here; everybody else reads it. */
export function IndexScreen({ route, navigation }: ScreenProps<'RecipeStack', { date: string }>) {
  const writing = useWriting();
  const [chosen, choose] = useDay(route.params?.date);
  const date = writing.cookDate || chosen; // past midnight, the day that is being written stays
  const isWriting = writing.cookDate !== '';
  useEffect(() => reportUMeng('recipe_homepage'), []);

  const isUse = useIsUse();
  const week = useRequest(getCookbooksInfo, [weekOf(date)]);
  const standard = useRequest(getNutritionStandard, [], { when: isUse });
  const zeros = zerosOf(standard.data);

  const may = usePermissions();
  const publish = usePublishing(writing, zeros);
  const { remove, copyDay, copyWeek } = useDayActions(date, week, zeros);
  const share = useSharing(date, isUse);
  const copySheet = useRef<SheetHandle>(null);

  const show = async (day: string) => {
    if (await writing.leave()) choose(day);
  };
  const begin = () => writing.begin(date);
  const copy = () => {
    reportUMeng('recipe_copy');
    copySheet.current?.show();
  };
  /** Those who can't publish have these beside what they write. */
  const afterWriting = (action: () => unknown) => async () => {
    if (await writing.leave()) action();
  };

  useHeaderButton(may.staff ? '食谱设置' : '分享', may.staff ? () => navigation.navigate('SetRecipeScreen') : share, {
    icon: may.staff ? commonImages.setIcon : commonImages.shareIcon,
  });

  const published = dayIn(week.data ?? [], date);
  const day = isWriting
    ? writing
    : { recipeSectionList: mergeSameMeal(published.dishList), cookPictureList: published.cookPictureList };
  const meals = <RecipeList date={date} day={day} edit={isWriting} isUse={isUse} />;
  const total = calculateAllNutrition(day.recipeSectionList);

  return (
    <Container>
      <WeekStrip
        selectedDate={date}
        title={`${date.slice(0, 4)}年${date.slice(5, 7)}月`}
        onChangeDate={show}
        renderMark={(each) => isFilled(dayIn(week.data ?? [], each)) && <MealMark />}
      />
      <View style={{ flex: 1 }}>
        <Loaded request={isWriting ? { ...week, data: week.data ?? [] } : week}>
          {() => {
            if (!isWriting && !isFilled(published))
              return <EmptyDay publishing={may.publish ? { onBegin: begin, onCopy: copy } : undefined} />;
            if (!isUse) return meals;
            return <DayTabs meals={meals} nutrition={<NutritionTable standard={standard} total={total} />} />;
          }}
        </Loaded>
      </View>
      {isWriting && may.publish && (
        <BottomBar>
          <Button title="发布" onPress={publish} />
        </BottomBar>
      )}
      {may.staff && (isWriting ? !may.publish : isFilled(published)) && (
        <BottomBar>
          {may.edit && <BarAction icon={commonImages.editIcon} title="编辑" onPress={afterWriting(begin)} />}
          {may.remove && <BarAction icon={commonImages.deleteIcon} title="刪除" onPress={afterWriting(remove)} />}
          {may.copy && <BarAction icon={commonImages.copyIcon} title="复制" onPress={afterWriting(copy)} />}
          <BarAction icon={commonImages.shareIcon} title="分享" onPress={share} />
        </BottomBar>
      )}
      <CopySheet ref={copySheet} onCopyDay={copyDay} onCopyWeek={copyWeek} />
    </Container>
  );
}

const MealMark = () => (
  <Image source={recipeImages.mealIcon} aria-label="有食谱" style={{ width: px(14), height: px(14) }} />
);

function usePermissions() {
  const staff = userStore(isStaff);
  const may = (code: string) => staff && hasPermission(code);
  return {
    staff,
    publish: may('cook_book_publish'),
    edit: may('cook_book_edit'),
    remove: may('cook_book_del'),
    copy: may('cook_book_copy'),
  };
}
