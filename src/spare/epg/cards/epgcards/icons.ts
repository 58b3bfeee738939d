/** The cards and composed pages share their icons. */
export { Checkbox } from '../../../../plenar/components/icons/Checkbox';
export * from '../../../../plenar/components/icons/icons';
export * from '../../../plenar/icons';
