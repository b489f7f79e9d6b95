import './shim';
import { AppRegistry, LogBox } from 'react-native';
import { enableScreens } from 'react-native-screens';
import { startAnalytics } from '#/services/analytics/bridge';
import { settings } from '#/settings';
import { App } from './App';
import { startCrashReports } from './crashReports';
import { followReturns } from './followReturns';

// Analytics starts first, so that it misses no event of the host and no press.
startAnalytics();
LogBox.ignoreAllLogs();
enableScreens(); // without `enableFreeze`: React 19 can render frozen screens without end
startCrashReports();
followReturns();
AppRegistry.registerComponent(settings.componentName, () => App);
