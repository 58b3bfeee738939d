/*
 * Gives the arrows of a date slider their targets and its text a date. The step type picks a
 * function from STEPS, which works out three dates once; the transformer then puts them into the
 * back button, the text and the forward button of each slider it gets. Elements are copied and not
 * changed.
 */
import type { ViewElement } from '../../../data/content/view/types';
import { ElementType } from '../../../plenar/elements';
import type { Transformer } from '../../engine/types';

/** How far an arrow of the date slider leads. */
export enum DateSliderStepType {
  DAY = 0,
  WEEK = 1,
  MONTH = 2,
  YEAR = 3,
}

const DAY_IN_MS = 86_400_000;

type Steps = { current: Date; previous: Date; next: Date };

/**
 * The neighbours keep the time of day of `date`, which is cut off only when they are written as
 * local midnight.
 */
function stepByDays(date: Date, days: number): Steps {
  const moment = date.valueOf();
  return {
    current: new Date(date.getFullYear(), date.getMonth(), date.getDate()),
    previous: new Date(moment - days * DAY_IN_MS),
    next: new Date(moment + days * DAY_IN_MS),
  };
}

/** To the first of a month; months before January and after December are those of other years. */
function stepByMonths(year: number, month: number, months: number): Steps {
  // The constructor carries months over: (2024, -1) is 1 December 2023, and (2024, 12) is 1
  // January 2025.
  return {
    current: new Date(year, month),
    previous: new Date(year, month - months),
    next: new Date(year, month + months),
  };
}

const STEPS: Record<DateSliderStepType, (date: Date) => Steps> = {
  [DateSliderStepType.DAY]: (date) => stepByDays(date, 1),
  [DateSliderStepType.WEEK]: (date) => stepByDays(date, 7),
  [DateSliderStepType.MONTH]: (date) => stepByMonths(date.getFullYear(), date.getMonth(), 1),
  // Any day of 2024 leads back to 1 January 2023 and on to 1 January 2025.
  [DateSliderStepType.YEAR]: (date) => stepByMonths(date.getFullYear(), 0, 12),
};

const pad = (value: number) => `${value}`.padStart(2, '0');

/**
 * Written from local parts, since toISOString would turn to UTC and could name the day before.
 * Months count from 0, hence the 1.
 */
const toLocalMidnight = (date: Date) =>
  `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}T00:00:00`;

/**
 * Anything but a button is returned untouched. The action keeps its other fields, but its data is
 * replaced as a whole.
 */
function withStep(button: unknown, date: Date) {
  const element = button as ViewElement | undefined;
  if (element?.$type !== ElementType.BUTTON) return button;
  const { action, ...attributes } = element.attributes;
  const data = { from: toLocalMidnight(date) };
  return { ...element, attributes: { ...attributes, action: { ...(action as object), data } } };
}

function withText(text: unknown, date: Date) {
  const element = text as ViewElement | undefined;
  if (!element?.$type || element.attributes?.text) return text;
  // In UTC: midnight of 1 May at two hours ahead becomes 2024-04-30T22:00:00.000Z, so it has to be
  // read back in local time. An invalid date would throw here.
  return { ...element, attributes: { ...element.attributes, text: date.toISOString() } };
}

/** Fills date sliders: where their arrows lead from `date`, and the date itself unless they bring one. */
export function makeDateSliderTransformer(date: Date, stepType: DateSliderStepType): Transformer {
  // Worked out once for all sliders, so another date needs a new transformer.
  const { current, previous, next } = STEPS[stepType](date);
  return (element, transformers) => {
    const { back, text, forward, ...others } = element.attributes;
    const attributes = {
      ...others,
      back: withStep(back, previous),
      text: withText(text, current),
      forward: withStep(forward, next),
    };
    return { element: { ...element, attributes }, transformers };
  };
}
