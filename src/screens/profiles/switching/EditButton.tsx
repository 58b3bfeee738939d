/*
 * Draws a round button that opens the editor for one profile. When `hidden` is set it stays in the
 * layout but is disabled and painted in the hidden colour, so its neighbours do not move when it
 * comes and goes. Its own focus key goes along to the editor.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusableElement } from '../../../focus/FocusableElement';
import { TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { EditType } from '../editor/vocabulary';
import { useOpenEditor } from './useOpenEditor';

type Props = {
  focusKey: string;
  id: string;
  /** Takes its room, but is neither seen nor reached. */
  hidden: boolean;
  /**
   * Read out after the label, so that the edit buttons of several profiles can be told apart by
   * ear.
   */
  name: string;
};

/** Leads to the editor of a profile. */
export const EditButton = memo(function EditButton({ focusKey, id, hidden, name }: Props) {
  const { translate } = useTranslate();
  const openEditor = useOpenEditor();
  // The child is a function of the focus state: without focus the circle is dimmed.
  return (
    <FocusableElement
      focusKey={focusKey}
      disabled={hidden}
      accessibilityLabel={`${translate(TRANSLATION_LABELS.EDIT_PROFILE)} ${name}`}
      onEnterPress={() => openEditor({ id, editType: EditType.EDIT }, focusKey)}
    >
      {(focused) => (
        <View style={[styles.circle, hidden && styles.hidden, !focused && styles.resting]}>
          <Icon
            name={IconName.EDIT}
            width={Styles.ICON_SIZE}
            height={Styles.ICON_SIZE}
            fill={hidden ? theme.HIDDEN : theme.WHITE_COLOR}
          />
        </View>
      )}
    </FocusableElement>
  );
});

/**
 * Half of it is the corner radius, which makes the square a circle: 60 wide gives a radius of 30.
 */
export const EDIT_BUTTON_SIZE = Styles.ICON_SIZE_XLARGE;

const styles = StyleSheet.create({
  circle: {
    width: EDIT_BUTTON_SIZE,
    height: EDIT_BUTTON_SIZE,
    borderRadius: EDIT_BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.DARK_GREY_COLOR,
  },
  hidden: { backgroundColor: theme.HIDDEN },
  resting: { opacity: 0.4 },
});
