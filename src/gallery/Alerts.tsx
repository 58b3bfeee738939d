import { PureAlertContainer } from '../screens/alert/AlertContainer';

const TERMS = Array.from(
  { length: 30 },
  (_, index) =>
    `${index + 1}. The harbour master may close the harbour in fog, in storm and on his birthday.`,
).join('\n');

/** The app's own alert, with more to read than fits. */
export const Alerts = () => (
  <PureAlertContainer
    markdown={`# Terms\n\n${TERMS}`}
    buttons={[{ text: 'Agree' }, { text: 'Refuse' }]}
  />
);
