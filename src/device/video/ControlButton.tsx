import styles from './controls.module.css';
import { Icon, type IconName } from './Icon';

type ControlButtonProps = {
  /** Names the button for whoever looks for it. */
  name: string;
  icon: IconName;
  label?: string;
  isFilled?: boolean;
  isDisabled?: boolean;
  onPress?: () => void;
};

/** A round button; its words show while it has focus. */
export const ControlButton = (props: ControlButtonProps) => (
  <button
    type="button"
    className={styles.button}
    disabled={props.isDisabled}
    aria-label={props.label}
    data-focused={props.isDisabled ? undefined : 'false'}
    data-focus-key={`PLAYER_${props.name}`}
    onClick={() => props.onPress?.()}
  >
    <Icon name={props.icon} isFilled={props.isFilled} />
    <span className={styles.label}>{props.label}</span>
  </button>
);
