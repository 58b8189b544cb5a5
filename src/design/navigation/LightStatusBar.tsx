import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';

/** Keeps the phone's clock readable above a dark screen. */
export const LightStatusBar = () => (useIsFocused() ? <StatusBar style="light" /> : null);
