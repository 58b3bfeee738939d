/** What the kit offers to pages. Adapters, enumerations, the theme and texts have modules of their own. */
export { Heading } from './components/Heading/Heading';
export * from './context/ComponentsContext';
export { ThemeProvider } from './ThemeProvider';
