import { type ReactNode, useState } from 'react';
import { GestureRoot } from '#/components/gestures/GestureRoot';
import { FailedPage } from '#/components/page/FailedPage';
import { Fallback } from '#/components/page/Fallback';
import { ErrorBoundary, ThemeProvider } from '#/kit';
import { PageUser } from '#/store/userStore';
import { lightTheme } from '#/theme';
import { readLink } from '#/utils/links';
import { APIProvider, queryClient } from './APIProvider';
import { reportCrash } from './crashReports';
import { RootStack } from './RootStack';
import { SafeArea } from './SafeArea';
import { useAccount } from './useAccount';
import { useBackKey } from './useBackKey';

/** What the host gives a root view: the deep link to open, and the view's number. */
export type AppProps = { initialRoute?: string; rootTag?: number };

export function App({ initialRoute, ...root }: AppProps) {
  const [link] = useState(() => readLink(initialRoute));
  const { user, hasFailed, retry } = useAccount(link);
  return (
    <SafeArea>
      <GestureRoot>
        <PageUser value={user}>
          <APIProvider>
            <ThemeProvider theme={lightTheme} onError={reportCrash}>
              <ErrorBoundary
                // The cached answer that made the screens fail would do so again.
                onRetry={() => queryClient.removeQueries({ type: 'inactive' })}
                fallback={(retry) => (
                  <NoScreens {...root}>
                    <FailedPage text="发生错误" onRetry={retry} />
                  </NoScreens>
                )}
              >
                {user ? (
                  <RootStack {...root} initialRoute={link.initialRoute} params={link.params} />
                ) : (
                  <NoScreens {...root}>
                    {hasFailed ? <FailedPage text="暂时无法获取登录信息" onRetry={retry} /> : <Fallback />}
                  </NoScreens>
                )}
              </ErrorBoundary>
            </ThemeProvider>
          </APIProvider>
        </PageUser>
      </GestureRoot>
    </SafeArea>
  );
}

/** Shown instead of `RootStack`. Handles the back key, as `RootStack` does. */
function NoScreens({ rootTag = 0, children }: Pick<AppProps, 'rootTag'> & { children: ReactNode }) {
  useBackKey(rootTag);
  return children;
}
