// The baseline: a minimal app on the same libraries, with a stack, tabs, the store provider and one list.
import { LegendList } from '@legendapp/list/react-native';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { configureStore } from '@reduxjs/toolkit';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

const store = configureStore({ reducer: () => ({}) });
const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();
const texts = Array.from({ length: 20 }, (_, index) => `Text ${index + 1} of twenty`);

const List = () => (
  <LegendList
    data={texts}
    keyExtractor={(text) => text}
    renderItem={({ item }) => <Text style={{ height: 360 }}>{item}</Text>}
    estimatedItemSize={360}
    recycleItems
    style={{ flex: 1 }}
  />
);

const Home = () => (
  <Tab.Navigator screenOptions={{ headerShown: false }}>
    <Tab.Screen name="List" component={List} />
  </Tab.Navigator>
);

registerRootComponent(() => (
  <Provider store={store}>
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Home" component={Home} />
      </Stack.Navigator>
    </NavigationContainer>
  </Provider>
));
