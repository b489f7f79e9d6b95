import { useState } from 'react';
import { GestureRoot } from '#/components/gestures/GestureRoot';
import { ScreenErrorBoundary } from '#/components/navigation/ScreenErrorBoundary';
import { ThemeProvider } from '#/kit';
import { accountKey, PageUser, type UserState, userStore } from '#/store/userStore';
import { lightTheme } from '#/theme';
import { readLink } from '#/utils/links';
import { APIProvider } from './APIProvider';
import { reportCrash } from './crashReports';
import { RootStack } from './RootStack';
import { SafeArea } from './SafeArea';
import { useBackKey } from './useBackKey';
import { WaitForAccount } from './WaitForAccount';

/** What the host gives a root view: the deep link to open, and the view's number. */
export type AppProps = { initialRoute?: string; rootTag?: number };

/**
 * A root view keeps the user and the child for whom it was opened, whatever the host opens above it. It only takes over their
 * new data, such as a renewed login.
 */
export function App({ initialRoute, ...root }: AppProps) {
  const [link] = useState(() => readLink(initialRoute));
  const [user, setUser] = useState<UserState>();
  const newest = userStore(); // `App` is outside of all pages, so this is the user whom the host has reported last
  if (user && user !== newest && accountKey(user) === accountKey(newest)) setUser(newest);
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
                ) : (
                  <WaitForAccount link={link} setUser={setUser} />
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
