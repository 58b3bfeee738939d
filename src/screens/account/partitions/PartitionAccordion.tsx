import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { PartitionOption, PartitionType } from '../../../data/user/partitions/types';
import { AnimatedList, OPENING_MS } from './AnimatedList';
import { calculateColumnListSize, getRowHeight, getTabHeight, type PartitionStyle } from './look';

type FocusHandler = (isFocused: boolean) => void;

type Props = {
  types: PartitionType[];
  /** The open type; -1 when all are closed. */
  openIndex: number;
  isFetchingOptions: boolean;
  style: PartitionStyle;
  height: number;
  renderTab: (index: number, onFocusChange: FocusHandler) => ReactNode;
  /** Options of a section that is closing can't be reached any more. */
  renderOption: (
    type: PartitionType,
    option: PartitionOption,
    isReachable: boolean,
    onFocusChange: FocusHandler,
  ) => ReactNode;
  renderLoader: () => ReactNode;
  onEndReached: () => void;
};

/** Asked for as soon as focus comes this near to the end. */
const OPTIONS_AHEAD = 5;

/** The options of a closed section stay until it has closed. */
function useClosing(isOpen: boolean): boolean {
  const [isDrawn, setIsDrawn] = useState(isOpen);
  useEffect(() => {
    if (isOpen) {
      setIsDrawn(true);
      return undefined;
    }
    const timer = setTimeout(() => setIsDrawn(false), OPENING_MS);
    return () => clearTimeout(timer);
  }, [isOpen]);
  return isDrawn && !isOpen;
}

type SectionProps = Omit<Props, 'types' | 'height' | 'openIndex'> & {
  type: PartitionType;
  index: number;
  isOpen: boolean;
  /** Brings a line of the section into sight. */
  show: (line: number) => void;
};

function Section({ type, index, isOpen, show, style, onEndReached, ...props }: SectionProps) {
  const isClosing = useClosing(isOpen);
  const { items, pagingResponse } = type.options;
  const isMoreComing = isOpen && (props.isFetchingOptions || pagingResponse.moreDataAvailable);
  const follow = (line: number) => (isFocused: boolean) => {
    if (!isFocused) return;
    show(line);
    if (line > items.length - OPTIONS_AHEAD && isOpen) onEndReached();
  };
  return (
    <AnimatedList
      isSelected={isOpen}
      closedSize={getTabHeight(style)}
      listSize={calculateColumnListSize(items.length, isMoreComing, style)}
    >
      {props.renderTab(index, (isFocused) => isFocused && show(0))}
      {(isOpen || isClosing) &&
        items.map((option, place) => (
          <View key={option.value}>
            {props.renderOption(type, option, isOpen, follow(place + 1))}
          </View>
        ))}
      {isMoreComing && props.renderLoader()}
    </AnimatedList>
  );
}

/** All types below each other, one of them open. It follows the focus; the viewer never scrolls it. */
export function PartitionAccordion({ types, openIndex, height, ...section }: Props) {
  const scroller = useRef<ScrollView>(null);
  const { style } = section;
  const shown = useRef({ index: 0, line: 0 });
  // All heights are known: nothing has to be measured while a section still opens.
  const show = (index: number, line: number) => {
    shown.current = { index, line };
    const open = openIndex >= 0 && openIndex < index ? types[openIndex] : undefined;
    const lines = line + (open?.options.items.length ?? 0);
    const y = index * getTabHeight(style) + lines * getRowHeight(style);
    scroller.current?.scrollTo({ y: Math.max(0, y - height / 2), animated: true });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a message below takes some of the room
  useEffect(() => show(shown.current.index, shown.current.line), [height]);
  return (
    <ScrollView
      ref={scroller}
      scrollEnabled={false}
      showsVerticalScrollIndicator={false}
      style={{ height }}
    >
      {types.map((type, index) => (
        <Section
          key={type.name}
          {...section}
          type={type}
          index={index}
          isOpen={index === openIndex}
          show={(line) => show(index, line)}
        />
      ))}
    </ScrollView>
  );
}
