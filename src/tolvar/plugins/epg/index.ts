export * from './EPGPlugin';
export * from './programmes';
export { updateEpgPlugin } from './updateEpgPlugin';
