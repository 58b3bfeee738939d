/*
 * Shows the groups of a page in a list and asks for more when its end is reached. What isn't a
 * React element is dropped first, so each row can read the props of its group.
 */
import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { View } from 'react-native';
import type { AdapterProps, ElementAction } from '../../adapter';
import { useTheme } from '../../ThemeProvider';
import { Direction, Viewport } from '../../theme';
import { GroupList } from './GroupList';

type Attributes = {
  groups?: ReactNode[];
  /** Asks for the groups after these. */
  actions?: { next?: ElementAction };
};

type GroupElement = ReactElement<{ cards?: unknown }>;

/**
 * Strings, numbers, null and false fail here, which makes group.props and key safe to read further
 * on.
 */
const isGroup = (group: ReactNode): group is GroupElement => isValidElement(group);

/** Cards go up to the edge of a small screen, all else keeps off it. */
function Group({ group }: { group: GroupElement }) {
  const { direction, gap, viewport } = useTheme();
  // On other viewports the padding is 0 for all groups.
  const isSmall = viewport === Viewport.MOBILE || viewport === Viewport.TABLET;
  const start = direction === Direction.RTL ? 'paddingRight' : 'paddingLeft';
  return <View style={{ [start]: isSmall && !group.props.cards ? gap : 0 }}>{group}</View>;
}

/**
 * Kept outside the component so that the list gets the same function at each render.
 */
const renderGroup = ({ item }: { item: GroupElement }) => <Group group={item} />;

/** The "groupList" element. */
export function MappedGroupList({ groups = [], actions, onAction }: AdapterProps<Attributes>) {
  // The index in the key tells apart groups that share a key or have none.
  return (
    <GroupList
      data={groups.filter(isGroup)}
      renderItem={renderGroup}
      keyExtractor={({ key }, index) => `${index}_${key}`}
      onEndReached={() => actions?.next && onAction?.(actions.next)}
    />
  );
}
