import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { Navigation } from '#/components/navigation/routes';
import { ListCard } from '#/components/page/ListCard';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { Avatar, Text } from '#/kit';
import { type DoseListItem, getMedicineListTypeApi } from '#/screens/medicine/requests';
import { px } from '#/theme';
import { parseTime } from '#/utils/dates';

type Props = {
  status: number;
  /** Empty for all. */
  studentName: string;
  classIds: string;
  /** Whether its tab is in front; the other tabs send no requests yet. */
  isShown: boolean;
};

/** The registrations of one status. */
export function DoseTabList({ status, studentName, classIds, isShown }: Props) {
  const filter = { status, classIds: classIds || undefined, studentName: studentName || undefined };
  const list = usePaging(getMedicineListTypeApi, ({ page, pageSize: perPage }) => [{ page, perPage, ...filter }], {
    pageSize: 20,
    isShrinking: true,
    isWaiting: !isShown,
  });
  return (
    <PagedList
      request={list}
      keyExtractor={({ id }) => String(id)}
      renderItem={renderDose}
      emptyDataText="暂时没有相关数据"
      initialNumToRender={20}
      contentContainerStyle={styles.list}
    />
  );
}

const renderDose = ({ item }: { item: DoseListItem }) => <DoseCard dose={item} />;

function DoseCard({ dose: { id, avatar, name, doseTime, deptName, relation } }: { dose: DoseListItem }) {
  const navigation = useNavigation<Navigation<'MedicineStack'>>();
  return (
    <ListCard onPress={() => navigation.navigate('DetailScreen', { registrationId: id })}>
      <View style={styles.line}>
        <Avatar size={px(36)} uri={avatar} fallback={commonImages.teacherHeaderIcon} />
        <Text variant="h2" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text variant="p3" color="gray400" textAlign="right" style={styles.rest}>
          {`服药时间  ${parseTime(doseTime, '{y}-{m}-{d} {h}:{i}')}`}
        </Text>
      </View>
      <View style={styles.line}>
        <Text variant="p3" color="gray300" numberOfLines={1} style={styles.rest}>
          {deptName}
        </Text>
        <Text variant="p3" color="gray300">
          申请人：{relation}
        </Text>
      </View>
    </ListCard>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, padding: px(12), paddingBottom: px(96) },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  name: { maxWidth: '50%' }, // enough to tell similar names apart; the time wraps instead
  rest: { flex: 1 },
});
