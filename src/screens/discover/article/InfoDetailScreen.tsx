import { useEffect } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { Empty } from '#/kit';
import { useScreen } from '#/kit/overlay/useScreen';
import { useDetailQuota } from '#/screens/discover/ads/useDetailQuota';
import { useHostTab } from '#/screens/discover/useHostTab';
import type { Opening } from '#/screens/discover/useOpenPage';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { isTeacher } from '#/utils/build';
import { isEmpty } from '#/utils/isEmpty';
import { Article } from './Article';
import { TeacherBar } from './TeacherBar';
import { useArticle } from './useArticle';

export type ArticleParams = Opening & {
  contentId: Id;
  /** The title of the column in which the article was found. */
  navName: string;
};

/** One content of the feed: an article with its files. */
export function InfoDetailScreen({ route }: ScreenProps<'DiscoverStack', ArticleParams>) {
  const { contentId = '', navName, coinEnabled, pageSource } = route.params ?? {};
  const { article, task } = useArticle(contentId);
  useHostTab(false);
  useEffect(() => {
    if (isTeacher) Analytics.track('resource_detailpage_view');
    else Analytics.track('content_detailpage_view', { Content_type: navName });
  }, [navName]);
  return (
    <Container>
      <Loaded request={article}>
        {(detail) =>
          isEmpty(detail) ? (
            <Withdrawn />
          ) : (
            <>
              <Article
                contentId={contentId}
                detail={detail}
                task={task}
                coinEnabled={coinEnabled === '1'}
                isTask={pageSource === 'flowerTaskPage'}
              />
              {isTeacher && <TeacherBar />}
            </>
          )
        }
      </Loaded>
    </Container>
  );
}

/** Uses up one of the day's ads, as any opened article does. */
function Withdrawn() {
  useDetailQuota(useScreen().isFocused);
  return <Empty emptyText="该内容不存在或已被删除" />;
}
