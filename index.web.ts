import './src/device/olderBrowsers';
import './src/device/wakeReactOnReturn';
import '@expo/metro-runtime';
import './layouts';
import 'expo-router/entry';
