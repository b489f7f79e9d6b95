import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { pointImages } from '#/assets/images/point';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useFlowerUpdates } from '#/components/requests/useFlowerUpdates';
import { mapped, useRequest } from '#/components/requests/useRequest';
import { Text } from '#/kit';
import { MonthPicker } from '#/screens/point/MonthPicker';
import { getRecords, type PointRecord, totalPoint } from '#/screens/point/requests';
import { launch } from '#/services/host';
import { webUrl } from '#/services/serviceAddresses';
import { useMonth } from '#/services/useToday';
import { isStaff, userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { isTeacher } from '#/utils/build';
import { keysOf } from '#/utils/keysOf';
import { RelationPicker } from './RelationPicker';

/** The flowers that the user, or a parent's family, has earned in a month, and for which tasks. */
export function FlowerRecordScreen() {
  useFlowerUpdates();
  useHeaderButton('规则说明', () =>
    launch(isTeacher ? webUrl`/content/flowerRulesTeacher` : webUrl`/content/flowerRulesParent`),
  );
  const isParent = !userStore(isStaff);
  const [month, setMonth] = useMonth();
  const [parentType, setParentType] = useState('');
  const total = useRequest(totalPoint, []).data;
  const records = useRequest(getRecords, [{ month, parentType }]);
  const monthTotal = records.data?.totalPointMonth;
  const list = records.data?.list ?? [];
  const keys = keysOf(list.map(({ taskName, createTime }) => `${createTime} ${taskName}`));

  return (
    <Container backgroundColor={themeColors.gray50}>
      <View style={styles.summary}>
        {flowers.map((position, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they are decoration
          <Image key={index} source={pointImages.flower} style={[styles.flower, position]} />
        ))}
        {isParent ? (
          <>
            <Figure count={total?.totalPointUser} label="我的小红花总数" />
            <Figure count={total?.totalPointStudent} label="宝贝小红花总数" />
          </>
        ) : (
          <>
            <Figure count={monthTotal} label="本月获得" />
            <Figure count={total?.totalPointUser} label="我的小红花" />
          </>
        )}
      </View>
      <View style={styles.filters}>
        <MonthPicker month={month} onConfirm={setMonth} />
        {isParent && (
          <>
            <RelationPicker relation={parentType} onConfirm={setParentType} />
            <Text variant="p3" color="gray400" style={styles.month}>
              本月获取：{monthTotal ?? '--'}
            </Text>
          </>
        )}
      </View>
      <PagedList
        request={mapped(records, () => list)}
        keyExtractor={(_, index) => keys[index] ?? ''}
        renderItem={renderRecord}
        contentContainerStyle={styles.records}
      />
    </Container>
  );
}

const Figure = ({ count, label }: { count?: number; label: string }) => (
  <View style={styles.figure}>
    <Text variant="d0">{count ?? '--'}</Text>
    <Text variant="p4" color="gray400">
      {label}
    </Text>
  </View>
);

const renderRecord = ({ item: { taskName, createTime, point } }: { item: PointRecord }) => (
  <View style={styles.record}>
    <View style={styles.texts}>
      <Text variant="p1">{taskName}</Text>
      <Text variant="p4" color="gray300">
        {createTime}
      </Text>
    </View>
    <Text variant="h1" color="warningText">
      {point}
    </Text>
  </View>
);

/** Faint pictures behind the figures. */
const flowers = [
  { left: px(12), top: px(8), transform: [{ rotate: '-20deg' }] },
  { left: px(150), top: px(44), transform: [{ rotate: '15deg' }] },
  { right: px(10), top: px(4), transform: [{ rotate: '30deg' }] },
];

const styles = StyleSheet.create({
  summary: {
    flexDirection: 'row',
    margin: px(12),
    paddingVertical: px(18),
    borderRadius: px(12),
    overflow: 'hidden',
    backgroundColor: '#FFF6DC',
  },
  flower: { position: 'absolute', width: px(48), height: px(48), opacity: 0.15 },
  figure: { flex: 1, alignItems: 'center' },
  filters: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(8),
    marginHorizontal: px(12),
    padding: px(12),
    borderRadius: px(12),
    backgroundColor: '#fff',
  },
  month: { marginLeft: 'auto' },
  records: { flexGrow: 1, margin: px(12), borderRadius: px(12), backgroundColor: '#fff' },
  record: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    paddingVertical: px(12),
    paddingHorizontal: px(14),
  },
  texts: { flex: 1, gap: px(2) },
});
