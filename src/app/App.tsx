import { type ComponentProps, useState } from 'react';
import { GestureRoot } from '#/components/gestures/GestureRoot';
import { FailedPage } from '#/components/page/FailedPage';
import { Fallback } from '#/components/page/Fallback';
import { ErrorBoundary, ThemeProvider } from '#/kit';
import { accountKey, PageUser } from '#/store/userStore';
import { lightTheme } from '#/theme';
import { readLink } from '#/utils/links';
import { APIProvider } from './APIProvider';
import { reportCrash } from './crashReports';
import { RootStack } from './RootStack';
import { SafeArea } from './SafeArea';
import { useAccount } from './useAccount';
import { useBackKey } from './useBackKey';

/** What the host gives a root view: the deep link to open, and the view's number. */
export type AppProps = { initialRoute?: string; rootTag?: number };

export function App({ initialRoute, ...root }: AppProps) {
  const [link] = useState(() => readLink(initialRoute));
  const { state, user, retry } = useAccount(link);
  return (
    <SafeArea>
      <GestureRoot>
        <PageUser value={state === 'ready' ? user : undefined}>
          <APIProvider>
            <ThemeProvider theme={lightTheme} onError={reportCrash}>
              <ErrorBoundary fallback={(retry) => <NoScreens {...root} text="发生错误" onRetry={retry} />}>
                {state === 'ready' ? (
                  <RootStack key={accountKey(user)} {...root} initialRoute={link.initialRoute} params={link.params} />
                ) : state === 'waiting' ? (
                  <Fallback />
                ) : (
                  <NoScreens {...root} text="暂时无法获取登录信息" onRetry={retry} />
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
function NoScreens({ rootTag = 0, ...block }: ComponentProps<typeof FailedPage> & Pick<AppProps, 'rootTag'>) {
  useBackKey(rootTag);
  return <FailedPage {...block} />;
}
