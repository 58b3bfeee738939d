/*
 * Draws a switch as a label around a checkbox. Its look follows `checked` through a class, and a
 * change hands the box's new state to the owner.
 */
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import './toggle.css';

type Props = {
  checked: boolean;
  /** False where what it stands on takes the press. */
  clickable?: boolean;
  /**
   * False sets a tabIndex of -1, which takes the box out of the tab order.
   */
  focusable?: boolean;
  onChange?(checked: boolean): void;
};

export function Toggle({ checked, clickable = true, focusable = true, onChange }: Props) {
  const classes = css('kq-toggle', {
    'kq-toggle--checked': checked,
    'kq-toggle--not-clickable': !clickable,
  });
  return (
    <label className={classes}>
      <input
        className="kq-toggle__input"
        type="checkbox"
        value={String(checked)}
        tabIndex={focusable ? undefined : -1}
        onChange={(event) => onChange?.(event.target.checked)}
      />
      <span className="kq-toggle__thumb" />
    </label>
  );
}
