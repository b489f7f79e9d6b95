import { Container } from '#/components/page/Container';
import { usePaging } from '#/components/requests/usePaging';
import { Empty } from '#/kit';
import { getCollectList } from '#/screens/discover/requests';
import { useHostTab } from '#/screens/discover/useHostTab';
import { ContentList } from './ContentList';

/** The user's favourites. */
export function CollectScreen() {
  useHostTab(false);
  const request = usePaging(getCollectList, ({ page, pageSize }) => [{ page, perPage: pageSize }], { pageSize: 20 });
  return (
    <Container>
      <ContentList request={request} empty={<Empty />} />
    </Container>
  );
}
