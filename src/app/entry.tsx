import { AppRegistry } from 'react-native';
import { configureStore } from '../store/configureStore';
import { FirstPage } from './FirstPage';
import { startServices } from './startup/startServices';

startServices();
configureStore();
AppRegistry.registerComponent('main', () => FirstPage);
AppRegistry.runApplication('main', {});
