/*
 * Renders a composed page's button, adapting its text, icon and action to the app's focus
 * handling. Actions the app or tenant does not offer are filtered out first; the rest get labels,
 * a decision about initial focus and a press handler. Focus lives in the surrounding focusable
 * element, whose focused flag picks the colour for the icon and the side elements. Favourite
 * buttons also keep their own on/off state, which changes ahead of the service's answer.
 */
import {
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useContext,
  useState,
} from 'react';
import { StyleSheet } from 'react-native';
import { useRealmSettings } from '../../core/realm/settingsContext';
import { FocusableElement } from '../../focus/FocusableElement';
import { TTS_LABELS } from '../../i18n/labelKeys';
import { useLabels } from '../../i18n/useLabels';
import { Icon } from '../../icons/Icon';
import { IconName } from '../../icons/IconName';
import { getActiveRoute } from '../../navigation/navigationService';
import type { AdapterProps, ElementAction } from '../../plenar/adapter';
import { type BodyProps, Button } from '../../plenar/components/Button/Button';
import { ActionType, ButtonType } from '../../plenar/elements';
import { getText } from '../../plenar/utils';
import { GENERIC_TEST_ID } from '../../theme/testIds';
import { theme as appTheme } from '../../theme/theme';
import { ComposedPageContext } from '../page/ComposedPageContext';
import { gap, theme } from '../page/composedTheme';

/**
 * A name not listed here gives no icon.
 */
const BUTTON_ICON_NAMES: Partial<Record<string, IconName>> = {
  favourite: IconName.FAVOURITE,
  favouriteActive: IconName.FAVOURITE_ACTIVE,
  play: IconName.PLAY,
  restart: IconName.RESTART,
  resume: IconName.PLAY,
  watchlist: IconName.WATCHLIST_ADD,
  signIn: IconName.USER_LOCK,
  trailer: IconName.TRAILER,
};

/** What this app has no use for, or the tenant does in another way. */
function isUnsupportedAction(type?: string, watchlistsEnabled = false): boolean {
  if (type === ActionType.DOWNLOAD || type === ActionType.SHARE) return true;
  // One of the two lists is always dropped: with watchlists enabled a favourites button
  // disappears, without them a watchlist button does. A button with no action type stays.
  return type === (watchlistsEnabled ? ActionType.FAVOURITES : ActionType.WATCHLIST);
}

/** The element around the button has its focus and its presses. */
const FragmentWithProps = ({ children }: { children?: ReactNode }) => children;

type BuiltIcon = ReactElement<{ icon?: string; color?: string }>;

/**
 * Tells only that the value is a React element; its icon and color props are assumed, so both are
 * optional in the type.
 */
const isBuilt = (value: unknown): value is BuiltIcon => isValidElement(value);

/** The first of a hero's actions, on its own or at the head of a group. */
const FIRST_ACTION = /actions\[0\](-elements\[0\])?$/;

type Attributes = Omit<BodyProps, 'icon' | 'style' | 'language' | 'focused'> & {
  action?: ElementAction;
  icon?: string | ReactNode;
  label?: string;
};

/** The "button" element. */
export function ComposedButton(props: AdapterProps<Attributes>) {
  // The check sits in its own component so that an unsupported button returns before the many
  // hooks of VisibleButton, which may not be called conditionally.
  const { watchlistsEnabled } = useRealmSettings();
  return isUnsupportedAction(props.action?.type, watchlistsEnabled) ? null : (
    <VisibleButton {...props} />
  );
}

function VisibleButton({
  action,
  onAction,
  type = ButtonType.PRIMARY,
  context,
  icon,
  beforeElement,
  afterElement,
  text: literalText,
  label,
  fontSizeMultiplier,
  ...others
}: AdapterProps<Attributes>) {
  const { headerTitle, composedButtonContextProps } = useContext(ComposedPageContext);
  const isFavourites = action?.type === ActionType.FAVOURITES;
  // The action's data gives just the starting value; later changes to that prop do not reach this
  // state.
  const [isFavourite, setIsFavourite] = useState(isFavourites && !!action.data?.favourite);
  // Fixed at mount, since a later render may happen while another route is active, and the focus
  // key built from it must not change.
  const [routeKey] = useState(() => getActiveRoute()?.key);

  const iconType = isBuilt(icon) ? icon.props.icon : undefined;
  const iconLabel = TTS_LABELS[iconType as keyof typeof TTS_LABELS] as string | undefined;
  const labels = useLabels([label, iconLabel].filter((key) => key !== undefined));
  const text = getText(literalText, labels, label) ?? '';
  // A button with an icon and no text is still announced, by the label of its icon.
  const spokenText = text || (iconLabel && labels[iconLabel]?.value) || '';

  const { composedActionButtonLength = 0, composedButtonLength = 0 } =
    composedButtonContextProps ?? {};
  const isFirstAction = type === ButtonType.PRIMARY && FIRST_ACTION.test(context.key);
  // With two hero actions and three buttons on the page, just the primary one matching actions[0]
  // asks for focus. With no actions, buttons outside that place ask for it instead.
  const takesFocus = isFirstAction
    ? composedActionButtonLength > 0
    : !composedActionButtonLength && composedButtonLength > 0;

  const handlePress = () => {
    if (!action) return;
    // Other actions are passed on unchanged; the steps below are for favourites alone.
    if (!isFavourites) return onAction?.(action);
    // The page gets what was on the screen, and tells when the service would not have it otherwise.
    const onFailure = () => setIsFavourite(isFavourite);
    // Sends the value from before the press: an unmarked item goes out with favourite false while
    // the icon turns active. onFailure brings that same value back. The new data replaces the
    // action's own.
    onAction?.({ ...action, data: { favourite: isFavourite, onFailure } });
    setIsFavourite(!isFavourite);
  };

  const drawIcon = (color: string) => {
    // A ready-made element keeps its own shape and gets just the colour; the switch to the active
    // favourite icon below applies to named icons.
    if (isBuilt(icon)) return cloneElement(icon, { color });
    const name = typeof icon === 'string' ? BUTTON_ICON_NAMES[icon] : undefined;
    if (!name) return undefined;
    return (
      <Icon
        name={isFavourite ? IconName.FAVOURITE_ACTIVE : name}
        width={theme.primaryCtaFontSize}
        height={theme.primaryCtaFontSize}
        fill={color}
        fillOpacity="transparent"
      />
    );
  };
  // Anything that is not an element, such as a plain string, is left out.
  const recolour = (element: ReactNode, color: string) =>
    isBuilt(element) ? cloneElement(element, { color }) : undefined;

  // The route key keeps buttons with the same context key on two stacked pages apart.
  return (
    <FocusableElement
      forceFocus={takesFocus}
      focusKey={`${routeKey}_${context.key}`}
      testID={`${GENERIC_TEST_ID.BUTTON_PREFIX}${text}`}
      accessibilityLabel={headerTitle ? `${headerTitle} ${spokenText}` : spokenText}
      onEnterPress={handlePress}
      style={[
        styles.box,
        type === ButtonType.PRIMARY && styles.primary,
        isFirstAction && styles.first,
      ]}
    >
      {(focused) => {
        const color = focused ? appTheme.BLACK_COLOR : appTheme.WHITE_COLOR;
        // An icon takes the place of beforeElement even if its name is unknown and nothing is
        // drawn. For the font size, a missing or non-numeric style size becomes NaN and falls
        // through to 1, while "1.5" gives 1.5.
        return (
          <Button
            {...others}
            type={type}
            text={text}
            focused={focused}
            beforeElement={icon ? drawIcon(color) : recolour(beforeElement, color)}
            afterElement={recolour(afterElement, color)}
            fontSizeMultiplier={fontSizeMultiplier || Number(others.style?.size) || 1}
            navigationWrapper={FragmentWithProps}
          />
        );
      }}
    </FocusableElement>
  );
}

/**
 * The first action is always primary too, so it keeps the gap above and below and loses it at the
 * sides.
 */
const styles = StyleSheet.create({
  box: { borderWidth: 1, borderColor: 'transparent' },
  primary: { margin: gap },
  first: { marginHorizontal: 0 },
});
