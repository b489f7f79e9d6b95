import { stackLink } from '#/utils/links';
import { navigate, push } from './navigate';
import type { Navigation } from './routes';

/** Never called. The type check fails if it accepts one of these mistakes, or rejects one of the correct calls. */
export function checkRouteTypes(navigation: Navigation<'NoticeStack'>, example: Navigation<'ExampleStack'>) {
  navigation.navigate('NoticeDetailScreen', { noticeId: '7', isApproval: true });
  // @ts-expect-error: no such screen
  navigation.navigate('NoticeDetailsScreen');
  // @ts-expect-error: a screen of another stack
  navigation.push('SelectClassScreen');
  // @ts-expect-error: no such parameter
  navigation.navigate('NoticeDetailScreen', { noticeID: '7' });
  // @ts-expect-error: it takes none
  navigation.navigate('TeacherIndexScreen', { noticeId: '7' });
  // @ts-expect-error: the class list comes first
  navigation.navigate('ScopeScreen', { callback: (classes: { id: string }[]) => classes });

  example.navigate('HomePage', { screen: 'MineTab' });
  // @ts-expect-error: no such tab
  example.navigate('HomePage', { screen: 'MyTab' });

  navigate('CommonStack', { screen: 'SelectClassScreen', params: { callback: (classes) => classes[0]?.name } });
  navigate('DiscoverStack');
  // @ts-expect-error: no such stack
  navigate('CommonsStack');
  // @ts-expect-error: no such screen
  push('CommonStack', { screen: 'SelectClasScreen' });
  // @ts-expect-error: no such parameter
  push('CommonStack', { screen: 'SelectClassScreen', params: { callBack: () => {} } });
  // @ts-expect-error: it gets classes, not one name
  push('CommonStack', { screen: 'SelectClassScreen', params: { callback: (name: string) => name } });

  stackLink('CommonStack', 'VideoPlayerScreen', { url: 'https://example.com/' });
  // @ts-expect-error: no such parameter
  stackLink('CommonStack', 'VideoPlayerScreen', { link: 'https://example.com/' });
  // @ts-expect-error: a link holds text only
  stackLink('CommonStack', 'SelectClassScreen', { callback: () => {} });
  stackLink('WorkflowStack', 'ApprovalCenterScreen', { activeTab: 1 });
  // @ts-expect-error: no such screen, nor a tab
  stackLink('WorkflowStack', 'ApprovalsScreen');
}
