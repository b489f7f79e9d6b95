import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { AppRegistry, DeviceEventEmitter, FlatList, Pressable, Text, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

// What the app is measured against: the same list of classes, with nothing but React Native and React Navigation.
type Department = { id: number; name: string; children?: Department[] };
const Stack = createStackNavigator();

function Shell() {
  return (
    <SafeAreaProvider>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Classes" component={Classes} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>
  );
}

function Classes() {
  const [grades, setGrades] = useState<Department[]>([]);
  useEffect(() => {
    void fetch('/preview/worlds/main/teacher/v1/contact/school/departments')
      .then((response) => response.json())
      .then((school: Department) => setGrades(school.children ?? []));
  }, []);
  return (
    <FlatList
      data={grades.flatMap((grade) => [grade, ...(grade.children ?? [])])}
      keyExtractor={({ id }) => String(id)}
      ListHeaderComponent={grades.length > 0 ? <Row name="全部班级" /> : undefined}
      renderItem={({ item }) => <Row name={item.name} />}
    />
  );
}

function Row({ name }: { name: string }) {
  return (
    <Pressable style={{ flexDirection: 'row', alignItems: 'center', gap: 16, height: 50, paddingHorizontal: 16 }}>
      <View style={{ width: 20, height: 20, borderWidth: 1, borderRadius: 10 }} />
      <Text>{name}</Text>
    </Pressable>
  );
}

Object.assign(globalThis, { screenLayer: { AppRegistry, DeviceEventEmitter } });
AppRegistry.registerComponent('HomeSchool', () => Shell);
