/*
 * Sets up the platform first, then registers the root component and runs it.
 */
import { AppRegistry } from 'react-native';
import { Platform } from '../core/platform/Platform';
import { App } from './App';

Platform.setup();
AppRegistry.registerComponent('main', () => App);
AppRegistry.runApplication('main', {});
