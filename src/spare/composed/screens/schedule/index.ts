export { ScheduleViewApi } from '../../../../composed/screens/schedule/ScheduleViewApi';
export { useScheduleView } from '../../../../composed/screens/schedule/useScheduleView';
export { MockScheduleViewApi } from './MockScheduleViewApi';
