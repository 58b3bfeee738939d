import { isEqual } from '../../../core/values';
import type { CardElement } from './cardTypes';

const getSource = ({ props }: CardElement) => [props.context.key, props.data];

/** The page builds all of its elements anew at each draw; what they are built from tells of changes. */
export const isSameCards = (before: readonly CardElement[], after: readonly CardElement[]) =>
  before.length === after.length &&
  before.every((card, index) => isEqual(getSource(card), getSource(after[index] as CardElement)));
