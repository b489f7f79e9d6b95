import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeadLeft } from '#/components/navigation/HeadLeft';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { SearchBar } from '#/kit';
import { noticeList } from '#/screens/notice/requests/notices';
import { px, themeColors } from '#/theme';
import { aroundCards } from './NoticeCard';
import { NoticeListItem } from './NoticeListItem';
import { noticeLists } from './noticeStatus';

/** Finds the school's notices by a keyword. */
export function NoticeSearchScreen() {
  const [keyword, setKeyword] = useState('');
  const list = usePaging(noticeList, (page) => [{ ...page, keyword }], { when: keyword !== '' });

  return (
    <Container hasHeader={false}>
      <View style={styles.header}>
        <HeadLeft isBottomTab />
        <SearchBar onSearch={setKeyword} style={{ flex: 1 }} />
      </View>
      <PagedList
        request={list}
        keyExtractor={({ noticeId }) => String(noticeId)}
        renderItem={({ item }) => <NoticeListItem type={noticeLists.search} item={item} />}
        style={{ backgroundColor: themeColors.background }}
        contentContainerStyle={aroundCards}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', height: px(48), paddingHorizontal: px(16) },
});
