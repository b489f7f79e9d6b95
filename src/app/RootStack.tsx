import { NavigationContainer, type NavigationContainerRef, type ParamListBase } from '@react-navigation/native';
import { CardStyleInterpolators, createStackNavigator } from '@react-navigation/stack';
import { type ComponentType, useEffect, useLayoutEffect, useRef } from 'react';
import { DeepLinkContext } from '#/components/navigation/DeepLinkContext';
import { enterRoot } from '#/components/navigation/navigate';
import type { StackName } from '#/components/navigation/routes';
import { Fallback } from '#/components/page/Fallback';
import { onBackKey } from '#/device/backKey';
import { pressOverlayBack } from '#/kit';
import { observeSensorsRoute, registerSensorsRoot } from '#/services/analytics/bridge';
import { onBackPressed } from '#/services/host';
import { settings } from '#/settings';
import type { DeepLinkParams } from '#/utils/links';
import { linking } from './linking';
import { stacks } from './stacks';

type Props = { initialRoute?: string; params?: DeepLinkParams; rootTag?: number };

const Stack = createStackNavigator();
const names = Object.keys(stacks) as StackName[];

/** The navigator of one root view: it opens the stack that the deep link names. */
export function RootStack({ initialRoute = '', params = {}, rootTag = 0 }: Props) {
  const container = useRef<NavigationContainerRef<ParamListBase>>(null);

  useLayoutEffect(() => enterRoot(container), []);
  useEffect(() => registerSensorsRoot(rootTag, () => container.current?.getCurrentRoute()), [rootTag]);
  useEffect(
    () =>
      onBackKey(() => {
        if (!pressOverlayBack()) onBackPressed(container.current ?? undefined);
      }),
    [],
  );
  const observe = () => observeSensorsRoute(rootTag);

  return (
    <DeepLinkContext value={params}>
      <NavigationContainer
        ref={container}
        linking={linking}
        fallback={<Fallback />}
        initialState={{ routes: [{ name: names.find((name) => name === initialRoute) ?? 'AttendanceTab', params }] }}
        onReady={observe}
        onStateChange={observe}
      >
        <Stack.Navigator
          screenOptions={{
            headerShown: false,
            gestureEnabled: settings.os === 'ios',
            cardStyle: { flex: 1 },
            cardStyleInterpolator: CardStyleInterpolators.forHorizontalIOS,
          }}
        >
          {names.map((name) => (
            <Stack.Screen
              key={name}
              name={name}
              getComponent={stacks[name] as () => ComponentType<object>}
              options={name === 'AttendanceStack' ? { gestureEnabled: true } : undefined}
            />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </DeepLinkContext>
  );
}
