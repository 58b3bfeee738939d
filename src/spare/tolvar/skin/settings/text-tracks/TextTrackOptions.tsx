/*
 * Lists the sides of the captions' look and hands the one pressed to `setActiveTextTrackOption`,
 * whose owner then shows its page. "Reset" calls the player directly and leaves the list open.
 */
import { usePlayerContext } from '../../../../../tolvar/container/usePlayerContext';
import { LeadsOn, SettingsHeading, SettingsItem, SettingsSubMenu } from '../blocks';
import { TextTrackOption } from '../enums';

/**
 * The rows appear in this order.
 */
const OPTIONS: [label: string, option: TextTrackOption][] = [
  ['Font family', TextTrackOption.FONT_FAMILY],
  ['Font color', TextTrackOption.FONT_COLOR],
  ['Font size', TextTrackOption.FONT_SIZE],
  ['Background color', TextTrackOption.BACKGROUND_COLOR],
  ['Background opacity', TextTrackOption.BACKGROUND_OPACITY],
  ['Window color', TextTrackOption.WINDOW_COLOR],
  ['Window opacity', TextTrackOption.WINDOW_OPACITY],
  ['Character edge style', TextTrackOption.CHARACTER_EDGE_STYLE],
  ['Font opacity', TextTrackOption.FONT_OPACITY],
];

/**
 * `withIcon` is turned off for a row that leads nowhere.
 */
type ItemProps = { label: string; onClick(): void; withIcon?: boolean };

const TextTrackOptionItem = ({ label, onClick, withIcon = true }: ItemProps) => (
  <SettingsItem classNames="kq-settings-menu__item-space" onClick={() => onClick()}>
    <span>{label}</span>
    {withIcon && <LeadsOn />}
  </SettingsItem>
);

type Props = { goBack(): void; setActiveTextTrackOption(option?: TextTrackOption): void };

export function TextTrackOptions({ goBack, setActiveTextTrackOption }: Props) {
  const { controls } = usePlayerContext();
  return (
    <SettingsSubMenu>
      <SettingsHeading
        onClick={() => {
          // This must come before `goBack`. Called without an option it reports the list of
          // options as shown, and `goBack` then clears that report; the other way round, the
          // parent would still be told of the options while the tracks are on the page.
          setActiveTextTrackOption();
          goBack();
        }}
      >
        Options
      </SettingsHeading>
      {OPTIONS.map(([label, option]) => (
        <TextTrackOptionItem
          key={option}
          label={label}
          onClick={() => setActiveTextTrackOption(option)}
        />
      ))}
      <TextTrackOptionItem
        label="Reset"
        withIcon={false}
        onClick={() => controls.resetHtmlTextTrackDisplaySettings()}
      />
    </SettingsSubMenu>
  );
}
