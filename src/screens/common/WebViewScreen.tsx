import { useEffect } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { HostedPage } from '#/components/page/HostedPage';
import { KeyboardArea } from '#/kit';
import type { PointTaskType } from '#/services/reportTask';
import { reportTask } from '#/services/reportTask';

type Params = {
  title: string;
  /** The page's full address. */
  link: string;
  /** The page is the same for every child. */
  isForAnyChild: boolean;
  /** The page is public: it doesn't get the user's token. */
  isWithoutLogin: boolean;
  /** The red-flower task that a visit to the points mall finishes. */
  taskId: PointTaskType;
};

const MALL_TITLE = '积分商城';
const VISIT_COUNTS_AFTER = 7000;

/** A web page under a title: agreements, guides, and pages of other services. */
export function WebViewScreen({ route }: ScreenProps<'CommonStack', Params>) {
  const { title, link = '', isForAnyChild, isWithoutLogin = false, taskId } = route.params ?? {};
  useTitle(title);
  useEffect(() => {
    // The timer isn't cleared on unmount: the visit counts even if the user has left by then.
    if (title === MALL_TITLE && taskId) setTimeout(() => reportTask(taskId), VISIT_COUNTS_AFTER);
  }, [title, taskId]);

  return (
    <Container>
      <KeyboardArea>
        <HostedPage link={link} token={isWithoutLogin ? undefined : 'cookie'} isForAnyChild={isForAnyChild} />
      </KeyboardArea>
    </Container>
  );
}
