import { useState } from 'react';
import { Dimensions } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Fallback } from '../components/Fallback';
import { ErrorBlock, ErrorBoundary, ThemeProvider } from '../kit';
import { lightTheme } from '../theme';
import { parseUrl } from '../utils/links';
import { APIProvider } from './APIProvider';
import { reportCrash } from './crashReports';
import { RootStack } from './RootStack';
import { useAccount } from './useAccount';

/** What the host gives a root view: the deep link to open, and the view's number. */
export type AppProps = { initialRoute?: string; rootTag?: number };

export function App({ initialRoute, ...root }: AppProps) {
  const [link] = useState(() => parseUrl(initialRoute));
  const { account, retry } = useAccount(link.params);
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics ?? fullWindow()}>
      <GestureHandlerRootView style={{ flex: 1 }}>
        <APIProvider>
          <ThemeProvider theme={lightTheme} onError={reportCrash}>
            <ErrorBoundary onError={reportCrash}>
              {account.state === 'ready' ? (
                <RootStack key={account.key} {...root} initialRoute={link.initialRoute} params={link.params} />
              ) : account.state === 'waiting' ? (
                <Fallback />
              ) : (
                <ErrorBlock text="暂时无法获取登录信息" onRetry={retry} />
              )}
            </ErrorBoundary>
          </ThemeProvider>
        </APIProvider>
      </GestureHandlerRootView>
    </SafeAreaProvider>
  );
}

/** Where the platform can't tell its insets at once, the screens draw without them instead of waiting. */
function fullWindow() {
  const { width, height } = Dimensions.get('window');
  return { frame: { x: 0, y: 0, width, height }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };
}
