import { NavigationContainer, type NavigationContainerRef, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { type ComponentType, useEffect, useLayoutEffect, useRef } from 'react';
import { DeepLinkContext } from '#/components/navigation/DeepLinkContext';
import { enterRoot } from '#/components/navigation/navigate';
import { coverArrivals, pageMotion } from '#/components/navigation/pageMotion';
import type { StackName } from '#/components/navigation/routes';
import { useOnReturn } from '#/components/navigation/useOnReturn';
import { retryPictures, useRootView } from '#/kit';
import { observeSensorsRoute, registerSensorsRoot } from '#/services/analytics/bridge';
import type { DeepLinkParams } from '#/utils/links';
import { linking } from './linking';
import { stackOf, stacks } from './stacks';
import { useBackKey } from './useBackKey';

type Props = { initialRoute?: string; params?: DeepLinkParams; rootTag?: number };

const Stack = createStackNavigator();
const names = Object.keys(stacks) as StackName[];

/** The navigator of one root view: it opens the stack that the deep link names. */
export function RootStack({ initialRoute = '', params = {}, rootTag = 0 }: Props) {
  const container = useRef<NavigationContainerRef<ParamListBase>>(null);

  const root = useRootView();
  useLayoutEffect(() => enterRoot(root, container), [root]);
  useEffect(() => registerSensorsRoot(rootTag, () => container.current?.getCurrentRoute()), [rootTag]);
  useBackKey(rootTag, container);
  useOnReturn(retryPictures);
  const observe = () => observeSensorsRoute(rootTag);

  return (
    <DeepLinkContext value={params}>
      <NavigationContainer
        ref={container}
        linking={linking}
        initialState={{ routes: [{ name: stackOf(initialRoute), params: { link: params } }] }}
        onReady={observe}
        onStateChange={() => {
          observe();
          retryPictures();
        }}
      >
        <Stack.Navigator
          layout={coverArrivals}
          screenOptions={{ ...pageMotion, headerShown: false, cardStyle: { flex: 1 } }}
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
