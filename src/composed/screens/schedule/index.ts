export { MockScheduleViewApi } from './MockScheduleViewApi';
export { ScheduleViewApi } from './ScheduleViewApi';
export { useScheduleView } from './useScheduleView';
