import { useState } from 'react';
import { ScrollView } from 'react-native';
import { drinkWaterImages } from '#/assets/images/drinkWater';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Dispenser } from '#/screens/drinkWater/Dispenser';
import { firstDay } from '#/screens/drinkWater/firstDay';
import { apiGetDrinkDetail } from '#/screens/drinkWater/requests';
import type { Id } from '#/services/serviceAddresses';
import { useDay, useToday } from '#/services/useToday';
import { userStore } from '#/store/userStore';
import { themeColors } from '#/theme';
import { ChildCard } from './ChildCard';
import { DrinkList } from './DrinkList';
import { DrinkMonth } from './DrinkMonth';

/** What a child drinks: of a link or a list, else the one that the parent follows. */
export function DrinkingDetail({ route }: ScreenProps<'DrinkWaterStack', { id: Id }>) {
  const followed = userStore((user) => user.studentId);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Dispenser poster={drinkWaterImages.childDrinkingStatistics}>
        <ChildWater studentId={route.params?.id || followed} />
      </Dispenser>
    </Container>
  );
}

function ChildWater({ studentId }: { studentId: Id }) {
  const thisMonth = useToday().slice(0, 7);
  const [day, setDay] = useDay();
  const [month, setMonth] = useState(thisMonth);
  // Who the child is stands there whatever month is shown.
  const child = useRequest(apiGetDrinkDetail, [{ studentId, curDate: thisMonth }]);
  const hasHappened = month >= firstDay.slice(0, 7) && month <= thisMonth;
  const drinking = useRequest(apiGetDrinkDetail, [{ studentId, curDate: month }], { when: hasHappened });
  const days = (hasHappened && drinking.data?.dailyDrinkings) || [];
  const shown = days.find(({ date }) => date === day);
  return (
    <Loaded request={child}>
      {(known) => (
        <>
          <ChildCard {...known} times={shown?.drinkingTimes ?? 0} amount={shown?.drinkingAmount ?? 0} />
          <ScrollView>
            <DrinkMonth month={month} onChangeMonth={setMonth} days={days} day={day} onChangeDay={setDay} />
            <DrinkList drinks={shown?.drinkingRecords ?? []} />
          </ScrollView>
        </>
      )}
    </Loaded>
  );
}
