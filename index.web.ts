import '@expo/metro-runtime';
import './layouts';
import 'expo-router/entry';
