import { drinkWaterImages } from '#/assets/images/drinkWater';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { ScrollView } from '#/kit';
import { Dispenser } from '#/screens/drinkWater/Dispenser';
import { apiGetDrinkDetail, firstDay } from '#/screens/drinkWater/requests';
import type { Id } from '#/services/serviceAddresses';
import { useDay, useMonth, useToday } from '#/services/useToday';
import { userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { ChildCard } from './ChildCard';
import { DrinkList } from './DrinkList';
import { DrinkMonth } from './DrinkMonth';

/** What a child drinks: the child with `id`, or without it the child that is selected in the host. */
export function DrinkingDetail({ route }: ScreenProps<'DrinkWaterStack', { id: Id }>) {
  const ownChildId = userStore((user) => user.studentId);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Dispenser poster={drinkWaterImages.childDrinkingStatistics}>
        <ChildWater studentId={route.params?.id || ownChildId} />
      </Dispenser>
    </Container>
  );
}

function ChildWater({ studentId }: { studentId: Id }) {
  const thisMonth = useToday().slice(0, 7);
  const [day, setDay] = useDay();
  const [month, setMonth] = useMonth();
  // Always this month's record: the child's name and cup stay on the page whichever month is shown.
  const child = useRequest(apiGetDrinkDetail, [{ studentId, curDate: thisMonth }]);
  const hasRecords = month >= firstDay.slice(0, 7) && month <= thisMonth;
  const drinking = useRequest(apiGetDrinkDetail, [{ studentId, curDate: month }], { when: hasRecords });
  // undefined until it has loaded: the page must not show 0 for a child who has drunk something.
  const days = hasRecords ? drinking.data && (drinking.data.dailyDrinkings ?? []) : [];
  const shownDay = days && (days.find(({ date }) => date === day) ?? noDrinks);
  return (
    <Loaded request={child}>
      {(record) => (
        <>
          <ChildCard {...record} times={shownDay?.drinkingTimes} amount={shownDay?.drinkingAmount} />
          <ScrollView>
            <DrinkMonth month={month} onChangeMonth={setMonth} days={days ?? []} day={day} onChangeDay={setDay} />
            {shownDay ? (
              <DrinkList drinks={shownDay.drinkingRecords ?? []} />
            ) : (
              <Loaded request={drinking} isSmall>
                {() => null}
              </Loaded>
            )}
          </ScrollView>
        </>
      )}
    </Loaded>
  );
}

const noDrinks = { drinkingTimes: 0, drinkingAmount: 0, drinkingRecords: [] };
