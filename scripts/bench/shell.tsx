import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { AppRegistry, DeviceEventEmitter, Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

// The bare runtime that the app is measured against: one root view, one navigator, one text.
const Stack = createStackNavigator();

function Shell() {
  return (
    <SafeAreaProvider>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Text" component={Only} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>
  );
}

function Only() {
  return <Text>全部班级</Text>;
}

Object.assign(globalThis, { screenLayer: { AppRegistry, DeviceEventEmitter } });
AppRegistry.registerComponent('HomeSchool', () => Shell);
