export { TolvarVideoPlayerConfiguration } from './TolvarVideoPlayerConfiguration';
export { TolvarVideoPlayerService } from './TolvarVideoPlayerService';
