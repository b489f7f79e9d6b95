export { TurboModuleRegistry } from 'react-native';
