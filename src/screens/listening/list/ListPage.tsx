import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { useDropDown } from '#/components/controls/DropDown';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { isSame } from '#/components/requests/mergeChanges';
import { PagedList } from '#/components/requests/PagedList';
import { prefetchPaging, usePaging } from '#/components/requests/usePaging';
import { useProgress } from '#/components/requests/useProgress';
import { Pressable, Text } from '#/kit';
import { getListeningList, type ListeningPage } from '#/screens/listening/requests';
import { isBeingMade } from '#/screens/listening/statusInfo';
import type { Page } from '#/services/question';
import { px, themeColors } from '#/theme';
import { FilterModal } from './FilterModal';
import { isFiltered, type ListeningFilters, noFilters, queryOf } from './filters';
import { ListeningCard } from './ListeningCard';
import { useRecordActions } from './useRecordActions';

const PAGE_SIZE = 3;

const pageArgs =
  (filters: ListeningFilters) =>
  ({ pageSize, cursor = '-1' }: Page): [ListeningPage] => [
    { ...queryOf(filters), pageToken: cursor, perPage: pageSize },
  ];

/** The list's first request. */
export const prefetchRecords = () => prefetchPaging(getListeningList, pageArgs(noFilters), PAGE_SIZE);

/** The school's listening records. */
export function ListPage({ navigation }: ScreenProps<'ListeningStack'>) {
  const [filters, setFilters] = useState(noFilters);
  const dropDown = useDropDown();
  const list = usePaging(getListeningList, pageArgs(filters), { pageSize: PAGE_SIZE, reloadsInOneRequest: true });
  useProgress(list.data.some(isBeingMade), list.refresh);
  const showActions = useRecordActions();
  const apply = (chosen: ListeningFilters) => {
    setFilters(chosen);
    if (isSame(queryOf(chosen), queryOf(filters))) void list.refresh(); // other filters load the list by themselves
  };
  useFilterTitle('儿童倾听记录', isFiltered(filters), dropDown.toggle);
  useHeaderButton('发起', () => navigation.navigate('CreateScreen'), { type: 'primary' });

  return (
    <Container backgroundColor={themeColors.gray50}>
      <PagedList
        request={list}
        keyExtractor={({ listeningId }) => String(listeningId)}
        renderItem={({ item }) => <ListeningCard record={item} onMore={showActions} />}
        emptyDataText="暂无数据"
        contentContainerStyle={{ flexGrow: 1, padding: px(12) }}
      />
      <FilterModal dropDown={dropDown} onApply={apply} />
    </Container>
  );
}

/** Sets the screen's title, with a filter icon beside it; a press on them calls `onPress`. */
function useFilterTitle(title: string, isActive: boolean, onPress: () => void) {
  const navigation = useNavigation();
  const press = useEffectEvent(onPress);
  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => (
        <Pressable aria-label="筛选" aria-selected={isActive} hitSlop={8} onPress={() => press()} style={styles.title}>
          <Text variant="h2" numberOfLines={1}>
            {title}
          </Text>
          <Image
            source={commonImages.Funnel}
            style={[styles.funnel, { tintColor: isActive ? themeColors.accentText : themeColors.gray500 }]}
          />
        </Pressable>
      ),
    });
  }, [navigation, title, isActive]);
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: px(6), height: px(44) },
  funnel: { width: px(18), height: px(18) },
});
