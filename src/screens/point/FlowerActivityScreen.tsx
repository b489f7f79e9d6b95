import { useRef, useState } from 'react';
import { push } from '#/components/navigation/navigate';
import type { ScreenProps } from '#/components/navigation/routes';
import { useOnReturn } from '#/components/navigation/useOnReturn';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { HostedPage, type HostedPageHandle } from '#/components/page/HostedPage';
import { launch, onBackPressed } from '#/services/host';
import { type Id, webUrl } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { queryOf } from '#/utils/address';

/** A red-flower activity: a web page whose messages are plain texts, not JSON. */
export function FlowerActivityScreen({ route, navigation }: ScreenProps<'ActivityStack', { id: Id; title: string }>) {
  const { id = '', title } = route.params ?? {};
  useTitle(title || '小红花活动');
  const page = useRef<HostedPageHandle>(null);
  // The URL keeps the first token, since a changed URL would reload the page. The page gets a renewed token as a cookie.
  const currentToken = userStore((user) => user.Authorization);
  const [token, setToken] = useState<string>();
  if (token === undefined) setToken(currentToken);
  // The title is encoded twice, here and by `queryOf`, because the page decodes it twice.
  const query = { Authorization: token ?? currentToken, id, title: title ? encodeURIComponent(title) : '小红花活动' };

  const loadData = () => page.current?.post('initData');
  useOnReturn(loadData);
  const onText = (message: string) => {
    if (message === 'cookieSetOver') return loadData();
    if (!navigation.isFocused()) return; // ignores the second tap of a double tap
    if (message === 'Invite_family') push('FriendsStack', { screen: 'IndexScreen' });
    else if (message === 'Do_task') push('PointStack', { screen: 'ParentsTaskScreen' });
    else if (message === 'goBack') onBackPressed(navigation);
    else launch(message);
  };

  return (
    <Container>
      <HostedPage
        ref={page}
        link={webUrl`/flowerActivityTemplate` + queryOf(query)}
        token="cookie"
        cached
        onText={onText}
        onRetry={() => setToken(undefined)}
      />
    </Container>
  );
}
