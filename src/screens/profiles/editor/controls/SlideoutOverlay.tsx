/*
 * Shows the choices of one field in a panel at the end side of the screen and scrolls along as
 * focus moves through them. The row that matches the current value takes focus first. The back key
 * closes the panel and returns focus to where it was before, while focus that leaves by itself
 * just closes it. A press goes to onEnterPress and does not close the panel here.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { FocusContainer } from '../../../../focus/FocusContainer';
import { currentFocusKeyRef, setFocusRef } from '../../../../focus/state';
import { useFocusScroll } from '../../../../focus/useFocusScroll';
import { useTranslate } from '../../../../i18n/TranslationContext';
import { em } from '../../../../theme/em';
import { Styles } from '../../../../theme/styles';
import { theme } from '../../../../theme/theme';
import { Text } from '../../../../ui/components/Text';
import {
  type OverlayNavigation,
  useOverlayBackKey,
} from '../../../../ui/overlays/useOverlayBackKey';
import type { Choice, FieldOptions, FieldValue } from '../profileFields';
import { SlideoutItem } from './SlideoutItem';
import { getValueText } from './valueText';

type Props = {
  navigation: OverlayNavigation;
  options: FieldOptions;
  /** The field's value: there the viewer begins. */
  selected?: FieldValue;
  onEnterPress: (value: FieldValue) => void;
  closeOverlay: () => void;
};

/** The choices of one field, over the side of the editor, until the viewer leaves them. */
export function SlideoutOverlay({
  navigation,
  options,
  selected,
  onEnterPress,
  closeOverlay,
}: Props) {
  const { translate } = useTranslate();
  const { data } = options;
  const header = translate(options.header);
  const { listProps, scrollTo } = useFocusScroll<Choice>({
    dataLength: data.length,
    viewPosition: 0.2,
  });
  // Worked out once, so that a new value arriving while the panel is open does not force focus
  // onto another row. The labels are compared: a selected 'false' reads like the choice whose
  // value is false, and so finds row 0 of the subtitle list. No match gives -1, which becomes row
  // 0.
  const [start] = useState(() => {
    // As the field itself reads: one value may be written in several ways.
    const text = getValueText(selected);
    return Math.max(
      0,
      data.findIndex(({ label }) => label === text),
    );
  });
  // Read during the first render, before a row of the panel is there to take focus; later the ref
  // would name one of those rows.
  const [openerKey] = useState(() => currentFocusKeyRef.current);
  useOverlayBackKey(navigation, () => {
    closeOverlay();
    setFocusRef?.(openerKey);
  });
  // Here focus has already gone elsewhere, so unlike the back key this does not set it.
  return (
    <FocusContainer onFocusChange={(hasFocus) => !hasFocus && closeOverlay()}>
      <View style={styles.panel}>
        <Text heading style={styles.header}>
          {header}
        </Text>
        <FlatList<Choice>
          {...listProps}
          data={data}
          initialNumToRender={data.length}
          keyExtractor={({ value }) => String(value)}
          scrollEnabled={false}
          showsVerticalScrollIndicator={false}
          style={styles.list}
          renderItem={({ item, index }) => (
            <SlideoutItem
              {...item}
              index={index}
              forceFocus={index === start}
              onFocus={scrollTo}
              onEnterPress={onEnterPress}
              headerLabel={header}
            />
          )}
        />
      </View>
    </FocusContainer>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: em(25),
    height: Styles.DEVICE_HEIGHT,
    padding: Styles.GUTTER_LARGE,
    backgroundColor: theme.BACKGROUND_COLOR,
    borderStartWidth: 1,
    borderColor: theme.WHITE_TRANSLUCENT,
  },
  header: { marginBottom: Styles.GUTTER },
  list: { flexGrow: 0, maxHeight: Styles.DEVICE_HEIGHT * 0.8 },
});
