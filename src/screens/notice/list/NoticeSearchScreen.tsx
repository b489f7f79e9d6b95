import { useState } from 'react';
import { Container } from '#/components/page/Container';
import { SearchHeader } from '#/components/page/SearchHeader';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { noticeList } from '#/screens/notice/requests/notices';
import { themeColors } from '#/theme';
import { cardListStyle } from './NoticeCard';
import { NoticeListItem } from './NoticeListItem';
import { noticeLists } from './noticeStatus';

/** Finds the school's notices by a keyword. */
export function NoticeSearchScreen() {
  const [keyword, setKeyword] = useState('');
  const list = usePaging(noticeList, (page) => [{ ...page, keyword }], { when: keyword !== '' });

  return (
    <Container hasHeader={false}>
      <SearchHeader onSearch={setKeyword} />
      <PagedList
        request={list}
        keyExtractor={({ noticeId }) => String(noticeId)}
        renderItem={({ item }) => <NoticeListItem type={noticeLists.search} item={item} />}
        style={{ backgroundColor: themeColors.background }}
        contentContainerStyle={cardListStyle}
      />
    </Container>
  );
}
