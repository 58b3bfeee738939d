/*
 * Draws an empty element whose look comes wholly from its classes; `waiting` adds one.
 */
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import './screens.css';

type Props = { waiting?: boolean; className?: string };

export const Loader = ({ waiting, className }: Props) => (
  <div className={css('kq-loader', className, { 'kq-waiting': waiting })} />
);
