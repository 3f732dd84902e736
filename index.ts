/*
 * Imports run in order, so both platform modules run before App loads.
 */
import '@/platform/ownWindow';
import '@/platform/olderBrowsers';
import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';
import { App } from '@/app/root/App';

registerRootComponent(App);
