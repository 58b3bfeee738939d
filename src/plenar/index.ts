/** What the kit offers to pages. Adapters, enumerations, the theme and texts have modules of their own. */
export { Button } from './components/Button/Button';
export { ButtonList } from './components/ButtonList/ButtonList';
export { Countdown } from './components/Countdown/Countdown';
export { Heading } from './components/Heading/Heading';
export { LiveIndicatorWithDuration } from './components/LiveIndicator/LiveIndicatorWithDuration';
export { ProgressBar } from './components/ProgressBar/ProgressBar';
export { Tag } from './components/Tag/Tag';
export { TagList } from './components/TagList/TagList';
export { TextBlock } from './components/TextBlock/TextBlock';
export * from './context/ComponentsContext';
export { ThemeProvider } from './ThemeProvider';
