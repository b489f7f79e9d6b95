import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '../../../components/Container';
import { HeadLeft } from '../../../components/HeadLeft';
import { PagedList } from '../../../components/PagedList';
import { usePaging } from '../../../components/usePaging';
import { SearchBar, useTheme } from '../../../kit';
import { px } from '../../../theme';
import { noticeList } from '../requests';
import { noticeLists } from './cardMarks';
import { aroundCards } from './NoticeCard';
import { NoticeListItem } from './NoticeListItem';

/** Finds the school's notices by a keyword. */
export function NoticeSearchScreen() {
  const { colors } = useTheme();
  const [keyword, setKeyword] = useState('');
  const list = usePaging({
    key: ['noticeSearch', keyword],
    load: async (page) => (await noticeList({ page, pageSize: 10, keyword })).data,
    when: keyword !== '',
  });

  return (
    <Container hasHeader={false}>
      <View style={styles.header}>
        <HeadLeft isBottomTab />
        <SearchBar onSearch={setKeyword} style={{ flex: 1 }} />
      </View>
      <PagedList
        {...list}
        keyExtractor={({ noticeId }) => String(noticeId)}
        renderItem={({ item }) => <NoticeListItem type={noticeLists.search} item={item} />}
        style={{ backgroundColor: colors.background }}
        contentContainerStyle={aroundCards}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', height: px(48), paddingHorizontal: px(16) },
});
