export * from './em';
export { Styles } from './styles';
export { $isDark, theme } from './theme';
