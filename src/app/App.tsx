import { useState } from 'react';
import { GestureRoot } from '#/components/gestures/GestureRoot';
import { ScreenErrorBoundary } from '#/components/navigation/ScreenErrorBoundary';
import { FailedPage } from '#/components/page/FailedPage';
import { Fallback } from '#/components/page/Fallback';
import { ThemeProvider } from '#/kit';
import { PageUser } from '#/store/userStore';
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
  const { user, hasFailed, retry } = useAccount(link);
  return (
    <SafeArea>
      <GestureRoot>
        <PageUser value={user}>
          <APIProvider>
            <ThemeProvider theme={lightTheme} onError={reportCrash}>
              <BackKey {...root} />
              <ScreenErrorBoundary hasHeader={false}>
                {user ? (
                  <RootStack {...root} initialRoute={link.initialRoute} params={link.params} />
                ) : hasFailed ? (
                  <FailedPage text="暂时无法获取登录信息" onRetry={retry} />
                ) : (
                  <Fallback />
                )}
              </ScreenErrorBoundary>
            </ThemeProvider>
          </APIProvider>
        </PageUser>
      </GestureRoot>
    </SafeArea>
  );
}

/** Handles the back key while there are no screens. `RootStack` listens later, and so gets the key first. */
function BackKey({ rootTag = 0 }: Pick<AppProps, 'rootTag'>) {
  useBackKey(rootTag);
  return null;
}
