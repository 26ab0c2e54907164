/* A very small app that benchmarks compare Nuvra with. */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createDrawerNavigator } from '@react-navigation/drawer';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { configureStore } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { Pressable, Text, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Provider } from 'react-redux';

const Drawer = createDrawerNavigator();
const Tabs = createBottomTabNavigator();
const Stack = createNativeStackNavigator();

const store = configureStore({ reducer: (state = {}) => state });
const queryClient = new QueryClient();

const Welcome = () => (
  <Animated.View entering={FadeIn}>
    <Pressable accessibilityRole="button">
      <Text>Sign in</Text>
    </Pressable>
  </Animated.View>
);

const Empty = () => <View />;

const TabStack = () => (
  <Stack.Navigator>
    <Stack.Screen name="Empty" component={Empty} />
  </Stack.Navigator>
);

const Main = () => (
  <Tabs.Navigator screenOptions={{ headerShown: false, lazy: false }}>
    {['One', 'Two', 'Three', 'Four', 'Five'].map((name) => (
      <Tabs.Screen key={name} name={name} component={TabStack} />
    ))}
  </Tabs.Navigator>
);

function App() {
  // This empty app shows its first screen or its tabs, like Nuvra when signed out or signed in. Phones have no
  // `localStorage`, so they always show the first screen.
  const isSignedIn = 'localStorage' in globalThis && localStorage.getItem('new:jwt:token') !== null;
  return (
    <GestureHandlerRootView>
      <Provider store={store}>
        <QueryClientProvider client={queryClient}>
          <NavigationContainer>
            {isSignedIn ? (
              <Drawer.Navigator>
                <Drawer.Screen name="Main" component={Main} />
              </Drawer.Navigator>
            ) : (
              <Welcome />
            )}
          </NavigationContainer>
        </QueryClientProvider>
      </Provider>
    </GestureHandlerRootView>
  );
}

registerRootComponent(App);
