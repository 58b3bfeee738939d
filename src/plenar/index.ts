/** What the kit offers to pages. Adapters, enumerations, the theme and texts have modules of their own. */
export { Button } from './components/Button/Button';
export { ButtonList } from './components/ButtonList/ButtonList';
export { Heading } from './components/Heading/Heading';
export { Tag } from './components/Tag/Tag';
export { TagList } from './components/TagList/TagList';
export { TextBlock } from './components/TextBlock/TextBlock';
export * from './context/ComponentsContext';
export { ThemeProvider } from './ThemeProvider';
