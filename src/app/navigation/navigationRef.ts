import { createNavigationContainerRef } from '@react-navigation/native';
import type { Routes } from './routes';

/** For what happens outside any screen: links, taps on notifications, toasts. */
export const navigationRef = createNavigationContainerRef<Routes>();
