import 'react-native';

declare module 'react-native' {
  interface ViewProps {
    /** Becomes `data-` attributes: `{ focusKey }` gives `data-focus-key`. */
    dataSet?: Record<string, string | number | boolean | undefined>;
    /** Focus does not leave the view in this direction. */
    trapFocusUp?: boolean;
    trapFocusDown?: boolean;
    trapFocusLeft?: boolean;
    trapFocusRight?: boolean;
  }

  interface UIManagerStatic {
    /** Off, the arrows are only told to the app and move nothing. Televisions alone offer it. */
    setDpadEnabled?: (isOn: boolean) => void;
  }

  interface TouchableWithoutFeedbackProps {
    dataSet?: ViewProps['dataSet'];
  }
}
