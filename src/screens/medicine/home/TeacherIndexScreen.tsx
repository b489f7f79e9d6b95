import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { SearchBarComponent } from '#/components/controls/SearchBar';
import { useSearchText } from '#/components/controls/useSearchText';
import type { Navigation } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { EdgeView } from '#/components/page/EdgeView';
import { useRequest } from '#/components/requests/useRequest';
import { Pressable, TabView, Text } from '#/kit';
import { AddButton } from '#/screens/medicine/AddButton';
import { doseStatus } from '#/screens/medicine/doseStatus';
import { getStateCountApi } from '#/screens/medicine/requests';
import { hasPermission } from '#/services/host';
import { px, themeColors } from '#/theme';
import { DoseTabList } from './DoseTabList';
import { everyClass, GradeTreeSelect, type GradeTreeSelectHandle } from './GradeTreeSelect';

const tabs = [
  { key: '1', title: '待确认', status: doseStatus.waiting, hasCount: true },
  { key: '2', title: '待服药', status: doseStatus.accepted, hasCount: true },
  { key: '3', title: '已服药', status: doseStatus.given, hasCount: false },
  { key: '4', title: '已拒绝', status: doseStatus.refused, hasCount: false },
];

/** The medicines of the school's children, for staff. */
export function TeacherIndexScreen() {
  const navigation = useNavigation<Navigation<'MedicineStack'>>();
  const search = useSearchText(500);
  const studentName = search.keyword;
  const [filter, setFilter] = useState(everyClass);
  const { classId: classIds } = filter;
  const [tab, setTab] = useState('1');
  const classFilter = useRef<GradeTreeSelectHandle>(null);

  const counts = useRequest(getStateCountApi, [{ studentName, classIds }]);
  const countOf = (status: number) => counts.data?.find((each) => each.status === status)?.count;
  const routes = tabs.map(({ hasCount, ...route }) => {
    const count = hasCount && countOf(route.status);
    return { ...route, title: count ? `${route.title}(${count})` : route.title };
  });
  const tabIndex = Number(tab);

  return (
    <Container backgroundColor={themeColors.gray50}>
      <View style={styles.head}>
        <SearchBarComponent
          placeholder="输入学生姓名"
          cancelTitle="取消"
          value={search.text}
          onChangeText={(typed) => search.type(typed.trim())}
          onSubmitEditing={search.submit}
        />
        <View style={styles.tools}>
          <Pressable
            aria-label={`班级 ${filter.className || filter.gradeName}`}
            hitSlop={8}
            onPress={() => classFilter.current?._onShowTreeSelect()}
            style={styles.filter}
          >
            <Text variant="p2" numberOfLines={1} style={styles.filterName}>
              {filter.className || filter.gradeName}
            </Text>
            <Image source={commonImages.downArrowSolidGreyIcon} style={styles.arrow} />
          </Pressable>
          {tabIndex < 3 && hasPermission('dose_audit') && (
            <Pressable
              hitSlop={8}
              onPress={() => navigation.navigate('BatchHandleScreen', { tabIndex, curClassId: classIds })}
            >
              <Text variant="p2" color="accentText">
                批量处理
              </Text>
            </Pressable>
          )}
        </View>
      </View>
      <EdgeView style={{ flex: 1 }}>
        <TabView
          routes={routes}
          tab={tab}
          onChange={setTab}
          renderScene={({ key, status }) => (
            <DoseTabList status={status} studentName={studentName} classIds={classIds} isShown={key === tab} />
          )}
        />
        {hasPermission('dose_create') && <AddButton onPress={() => navigation.navigate('CreateScreen')} />}
        <GradeTreeSelect onRef={classFilter} onSelect={setFilter} />
      </EdgeView>
    </Container>
  );
}

const styles = StyleSheet.create({
  head: { gap: px(4), paddingTop: px(4), paddingHorizontal: px(16), backgroundColor: '#fff' },
  tools: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: px(16), height: px(40) },
  filter: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: px(6), minWidth: px(40) },
  filterName: { flexShrink: 1 },
  arrow: { width: px(10), height: px(10) },
});
