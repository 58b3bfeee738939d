export { Icon } from './Icon';
export { IconName } from './IconName';
