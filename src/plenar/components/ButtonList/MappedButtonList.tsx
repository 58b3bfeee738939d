import type { ReactNode } from 'react';
import type { AdapterProps } from '../../adapter';
import { ButtonList } from './ButtonList';

/** The "buttonList" element. */
export const MappedButtonList = ({
  buttons,
  context,
  style,
}: AdapterProps<{ buttons?: ReactNode[] }>) => (
  <ButtonList gap={style?.gap} testID={`${context.key}-mapped-button-list`}>
    {buttons}
  </ButtonList>
);
