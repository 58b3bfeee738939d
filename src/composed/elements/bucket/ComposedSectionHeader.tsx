/*
 * Places a title and its buttons in a full-width focus guide and fits the spacing to the kind of
 * page.
 */
import { type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { ViewType } from '../../../data/content/enums';
import { FocusGuide } from '../../../focus/FocusGuide';
import type { AdapterProps } from '../../../plenar/adapter';
import { SectionHeader } from '../../../plenar/components/SectionHeader/SectionHeader';
import { ComposedPageContext } from '../../page/ComposedPageContext';
import { styles } from './styles';

type Attributes = { title?: ReactNode; buttonList?: ReactNode };

/** The "sectionHeader" element: what the rows below it are, and what can be done with them. */
export function ComposedSectionHeader({ title, buttonList }: AdapterProps<Attributes>) {
  // On a grid page the second style wins: side padding falls from the gutter to 0, and the bottom
  // margin from gap to gap / 4.
  const { type } = useContext(ComposedPageContext);
  return (
    <View style={[styles.sectionHeaderBox, type === ViewType.GRID && styles.sectionHeaderOfGrid]}>
      <FocusGuide autoFocus style={fullWidth}>
        <SectionHeader title={title} buttons={buttonList} style={styles.sectionHeader} />
      </FocusGuide>
    </View>
  );
}

const fullWidth = { width: '100%' } as const;
