import type { AdapterProps } from '../../adapter';
import { Icon, type NamedIconProps } from './Icon';

/** The "icon" element. */
export const MappedIcon = (props: AdapterProps<NamedIconProps>) => <Icon {...props} />;
