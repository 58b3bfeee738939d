import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FocusGuide } from '../../../focus/FocusGuide';
import type { AdapterProps } from '../../../plenar/adapter';
import { SectionHeader } from '../../../plenar/components/SectionHeader/SectionHeader';
import { styles } from './styles';

type Attributes = { title?: ReactNode; buttonList?: ReactNode };

/** The "sectionHeader" element: what the rows below it are, and what can be done with them. */
export const ComposedSectionHeader = ({ title, buttonList }: AdapterProps<Attributes>) => (
  <View style={styles.sectionHeaderBox}>
    <FocusGuide autoFocus style={fullWidth}>
      <SectionHeader title={title} buttons={buttonList} style={styles.sectionHeader} />
    </FocusGuide>
  </View>
);

const fullWidth = { width: '100%' } as const;
