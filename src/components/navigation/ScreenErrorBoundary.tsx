import { useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';
import { FailedPage } from '#/components/page/FailedPage';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { ErrorBoundary } from '#/kit';

/**
 * If a screen throws while it renders, only its content is replaced: its header and the other screens stay as they are. Around a
 * whole root view, `hasHeader` is false: an error in a header replaces all screens.
 */
export function ScreenErrorBoundary({ hasHeader = true, children }: { hasHeader?: boolean; children: ReactNode }) {
  const cache = useQueryClient();
  const { reloadAll } = useAnswerCache();
  const [isRetrying, setIsRetrying] = useState(false);
  const renderFailure = (retry: () => void) => {
    // The cached answer that made the screen fail would do so again.
    const retryWithoutCache = async () => {
      cache.removeQueries({ type: 'inactive' });
      retry();
      // An answer that a page below shows stays cached: if it was that one, the screen can render only after a reload.
      setIsRetrying(true);
      await reloadAll();
      setIsRetrying(false);
      retry();
    };
    return <FailedPage hasHeader={hasHeader} text="发生错误" isRetrying={isRetrying} onRetry={retryWithoutCache} />;
  };
  return <ErrorBoundary fallback={renderFailure}>{children}</ErrorBoundary>;
}
