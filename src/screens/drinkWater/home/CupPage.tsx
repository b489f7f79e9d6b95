import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { commonImages } from '#/assets/images/common';
import { TabBarCustom } from '#/components/controls/TabBarCustom/plain';
import type { Navigation } from '#/components/navigation/routes';
import { PagedList } from '#/components/requests/PagedList';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { PersonRow } from '#/components/school/PersonRow';
import { Pressable, TabView, Text } from '#/kit';
import { apiChangeBindWaterCup, apiGetStudents, type StudentCup } from '#/screens/drinkWater/requests';
import type { Id } from '#/services/serviceAddresses';

const tabs = [
  { key: 'bound', title: '已绑定', status: 1 },
  { key: 'free', title: '未绑定', status: 2 },
] as const;

/** The children of a class with a cup, and those without one. */
export function CupPage({ deptId }: { deptId: Id }) {
  const [tab, setTab] = useState<string>('bound');
  return (
    <TabView
      routes={tabs}
      tab={tab}
      onChange={setTab}
      renderTabBar={(props) => <TabBarCustom {...props} indicatorColor="#17C5A6" />}
      renderScene={({ key, status }) => <CupList deptId={deptId} status={status} isShown={key === tab} />}
    />
  );
}

function CupList({ deptId, status, isShown }: { deptId: Id; status: 1 | 2; isShown: boolean }) {
  const navigation = useNavigation<Navigation<'DrinkWaterStack'>>();
  const children = useRequest(apiGetStudents, [{ classId: deptId, status }], { isWaiting: !isShown });
  const unbinding = useAction((cup: { studentId: Id; cupNo: string }) => apiChangeBindWaterCup(cup, false), {
    confirms: { title: '提示', content: '确认解除绑定?' },
    success: '解绑成功',
  });
  const actionFor = ({ studentId, studentName, cupNo }: StudentCup) =>
    cupNo ? (
      <RowAction title="解绑" isDangerous onPress={() => unbinding.run({ studentId, cupNo })} />
    ) : (
      <RowAction title="绑定" onPress={() => navigation.navigate('DrinkingBind', { deptId, studentId, studentName })} />
    );
  return (
    <PagedList
      request={{ ...children, hasMore: false }}
      keyExtractor={({ studentId }) => String(studentId)}
      renderItem={({ item }) => (
        <PersonRow
          person={{ name: item.studentName, avatar: item.avatar }}
          fallback={commonImages.babyHeaderIcon}
          onPress={() => navigation.navigate('DrinkingDetail', { id: item.studentId })}
          right={actionFor(item)}
        />
      )}
      emptyDataText="暂无数据"
    />
  );
}

const RowAction = ({ title, isDangerous, onPress }: { title: string; isDangerous?: boolean; onPress: () => void }) => (
  <Pressable hitSlop={14} onPress={onPress}>
    <Text variant="p1" color={isDangerous ? 'dangerColor' : 'accentText'}>
      {title}
    </Text>
  </Pressable>
);
