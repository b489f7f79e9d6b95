import { useState } from 'react';
import { Container } from '#/components/page/Container';
import { SearchHeader } from '#/components/page/SearchHeader';
import { usePaging } from '#/components/requests/usePaging';
import { Empty } from '#/kit';
import { emptyPicture } from '#/screens/discover/emptyPicture';
import { getContentList } from '#/screens/discover/requests';
import { useHostTab } from '#/screens/discover/useHostTab';
import { discoverStorage } from '#/store/discoverStorage';
import { ContentList } from './ContentList';
import { SearchHistory } from './SearchHistory';

/** Finds contents by their titles. */
export function SearchScreen() {
  useHostTab(false);
  const [text, setText] = useState('');
  /** The word that was searched for. While it is empty, the search history shows. */
  const [keyword, setKeyword] = useState('');
  const setHistoryData = discoverStorage((stored) => stored.setHistoryData);

  const search = (next: string) => {
    if (!next) return;
    setText(next);
    setKeyword(next);
    setHistoryData(next);
  };
  const changeText = (next: string) => {
    setText(next);
    if (!next) setKeyword('');
  };
  return (
    <Container hasHeader={false}>
      <SearchHeader
        value={text}
        onChangeText={changeText}
        onSearch={search}
        placeholder="去搜点感兴趣的"
        searchButton="always"
        autoFocus
      />
      {keyword ? <Results key={keyword} keyword={keyword} /> : <SearchHistory onPress={search} />}
    </Container>
  );
}

function Results({ keyword }: { keyword: string }) {
  const request = usePaging(getContentList, ({ page, pageSize }) => [{ page, perPage: pageSize, keyword }], {
    pageSize: 20,
  });
  return <ContentList request={request} keyword={keyword} empty={<Empty customImg={emptyPicture} />} />;
}
