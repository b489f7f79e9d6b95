import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { Pressable, Text } from '#/kit';
import { AddButton } from '#/screens/medicine/AddButton';
import { doseStatus } from '#/screens/medicine/doseStatus';
import { type DoseListItem, getMedicineListApi } from '#/screens/medicine/requests';
import { StatusText } from '#/screens/medicine/StatusText';
import { Analytics } from '#/services/analytics/Analytics';
import { hairlineWidth, px, themeColors } from '#/theme';
import { parseTime } from '#/utils/dates';
import { useYear } from './useYear';

/** All registrations for the parent's child, whoever created them. */
export function ParentIndexScreen() {
  const navigation = useNavigation<Navigation<'MedicineStack'>>();
  const beginYear = useYear();
  const list = usePaging(getMedicineListApi, ({ page, pageSize: perPage }) => [{ page, perPage, beginYear }], {
    pageSize: 20,
  });
  useEffect(() => Analytics.track('takemedicine_homepage'), []);

  const add = () => {
    Analytics.track('takemedicine_apply_click');
    navigation.navigate('CreateScreen');
  };
  return (
    <Container>
      <PagedList
        request={list}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderDose}
        emptyDataText="暂时没有相关数据"
        contentContainerStyle={styles.list}
      />
      <AddButton onPress={add} />
    </Container>
  );
}

const renderDose = ({ item }: { item: DoseListItem }) => <DoseRow dose={item} />;

function DoseRow({ dose: { id, doseTime, relation, status } }: { dose: DoseListItem }) {
  const navigation = useNavigation<Navigation<'MedicineStack'>>();
  const color = status === doseStatus.recalled ? 'gray300' : 'gray500';
  return (
    <Pressable style={styles.row} onPress={() => navigation.navigate('DetailScreen', { registrationId: id })}>
      <Text variant="p2" color={color} style={styles.time}>
        {parseTime(doseTime, '{y}-{m}-{d} {h}:{i}')}
      </Text>
      <Text variant="p2" color={color} numberOfLines={1} style={styles.applicant}>
        {relation}申请
      </Text>
      <StatusText status={status} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingBottom: px(96) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    minHeight: px(52),
    marginHorizontal: px(16),
    borderBottomWidth: hairlineWidth,
    borderColor: themeColors.gray100,
  },
  time: { fontVariant: ['tabular-nums'] },
  applicant: { flex: 1, textAlign: 'center' },
});
