import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { drinkWaterImages } from '#/assets/images/drinkWater';
import { DateTimePicker } from '#/components/controls/picker';
import type { Navigation } from '#/components/navigation/routes';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { Avatar, Pressable, type SheetHandle, Text } from '#/kit';
import { apiGetDrinkCensus, firstDay } from '#/screens/drinkWater/requests';
import type { Id } from '#/services/serviceAddresses';
import { useDay, useToday } from '#/services/useToday';
import { hairlineWidth, px, themeColors } from '#/theme';

/** What each child of a class has drunk on a day. */
export function DrinkCensus({ deptId }: { deptId: Id }) {
  const [date, setDate] = useDay();
  const today = useToday();
  const sheet = useRef<SheetHandle>(null);
  const census = useRequest(apiGetDrinkCensus, [{ classId: deptId, date }]);
  const { list = [], totalStudent, totalDrinkingAmount } = census.data ?? {};
  return (
    <View style={{ flex: 1 }}>
      <Pressable aria-label={`日期 ${date}`} onPress={() => sheet.current?.show()} style={styles.date}>
        <Text variant="h2">{date}</Text>
        <Image source={drinkWaterImages.IDrinkTime} style={styles.calendar} />
      </Pressable>
      <View style={styles.totals}>
        <Text variant="p2">宝贝总数：{totalStudent ?? '--'}</Text>
        <Text variant="p2">今日饮水总数：{totalDrinkingAmount ?? '--'}</Text>
      </View>
      <View style={[styles.row, styles.head]}>
        <Text variant="p3" color="gray300" style={styles.child}>
          宝贝姓名
        </Text>
        <Text variant="p3" color="gray300" style={styles.amount}>
          饮水量
        </Text>
        <Text variant="p3" color="gray300" style={styles.times}>
          饮水次数
        </Text>
      </View>
      <PagedList
        request={{ ...census, hasMore: false }}
        data={list}
        keyExtractor={({ studentId }) => String(studentId)}
        renderItem={({ item }) => <ChildRow {...item} />}
        emptyDataText="暂无数据"
      />
      <DateTimePicker
        ref={sheet}
        elementId="drinkingDate"
        minimumDate={dayjs(firstDay).toDate()}
        maximumDate={dayjs(today).toDate()}
        date={dayjs(today).toDate()}
        getDateCallBack={({ dateStr }) => setDate(dateStr)}
      />
    </View>
  );
}

type RowProps = { studentId: Id; studentName: string; avatar: string; drinkingAmount: number; drinkingTimes: number };

function ChildRow({ studentId, studentName, avatar, drinkingAmount, drinkingTimes }: RowProps) {
  const navigation = useNavigation<Navigation<'DrinkWaterStack'>>();
  return (
    <Pressable style={styles.row} onPress={() => navigation.navigate('DrinkingDetail', { id: studentId })}>
      <View style={styles.child}>
        <Avatar size={px(36)} uri={avatar} fallback={commonImages.babyHeaderIcon} />
        <Text variant="p1" numberOfLines={1} style={styles.name}>
          {studentName}
        </Text>
      </View>
      <Text variant="p2" style={styles.amount}>
        {drinkingAmount}ml
      </Text>
      <Text variant="p2" color={drinkingTimes === 0 ? 'dangerColor' : 'gray500'} style={styles.times}>
        {drinkingTimes}次
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  date: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px(8), height: px(48) },
  calendar: { width: px(18), height: px(18) },
  totals: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: px(16), paddingBottom: px(12) },
  head: { minHeight: px(36), backgroundColor: themeColors.gray50 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(8),
    minHeight: px(56),
    paddingHorizontal: px(16),
    borderBottomWidth: hairlineWidth,
    borderColor: themeColors.gray100,
  },
  child: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px(10) },
  name: { flex: 1 },
  amount: { width: px(72), textAlign: 'center' },
  times: { width: px(68), textAlign: 'center' },
});
