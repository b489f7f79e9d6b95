import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { WeekStrip } from '#/components/controls/WeekStrip';
import { Calendar, Icon, MonthLine, Text } from '#/kit';
import { px, themeColors } from '#/theme';
import { monthDays } from '#/utils/monthDays';
import { Example, GalleryPage } from './GalleryPage';

/** A month with only its own days, and the same month filled up to whole weeks. */
export function CalendarPage() {
  const [day, setDay] = useState('2024-03-05');
  const month = day.slice(0, 7);
  const move = (months: number) => setDay(dayjs(day).add(months, 'month').format('YYYY-MM-DD'));
  const renderDay = (each: string) => <Day day={each} isChosen={each === day} isOutside={!each.startsWith(month)} />;
  return (
    <GalleryPage>
      <Example name="月历">
        <MonthLine title={dayjs(day).format('YYYY年MM月')} onBack={() => move(-1)} onForward={() => move(1)} />
        <Calendar days={monthDays(day)} renderDay={renderDay} onPress={setDay} />
        <Text variant="p2" color="gray400" textAlign="center">{`选择了${day}`}</Text>
      </Example>
      <Example name="整周">
        <Calendar days={monthDays(day, { isFilled: true })} renderDay={renderDay} onPress={setDay} />
      </Example>
      <Example name="一周">
        <WeekStrip
          selectedDate={day}
          title={dayjs(day).format('YYYY年MM月')}
          onChangeDate={setDay}
          renderMark={(each) =>
            each.endsWith('5') && <Icon name="star-fill" size={px(14)} color={themeColors.warningColor} />
          }
        />
      </Example>
    </GalleryPage>
  );
}

function Day({ day, isChosen, isOutside }: { day: string; isChosen: boolean; isOutside: boolean }) {
  const color = isChosen ? themeColors.textColor : isOutside ? themeColors.gray200 : themeColors.gray500;
  return (
    <View
      style={{
        width: px(36),
        height: px(36),
        marginVertical: px(4),
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: px(18),
        backgroundColor: isChosen ? themeColors.primary200 : undefined,
      }}
    >
      <Text variant="p2" style={{ color }}>
        {Number(day.slice(8))}
      </Text>
    </View>
  );
}
