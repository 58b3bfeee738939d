import { type ReactNode, useMemo } from 'react';
import { View } from 'react-native';
import { CardContainer, Content, Header } from '../../plenar/components/Card/CardParts';
import { CardContextProvider } from '../../plenar/context/CardContext';
import { CardFrame } from '../../ui/components/cards/FocusIndicator';
import { styles } from './styles';

const VERTICAL = 'vertical';

type Props = {
  /** Anything but "vertical" stands picture and texts side by side. */
  type?: string;
  header?: ReactNode;
  content?: ReactNode;
  id?: string;
  focused?: boolean;
};

/** A composed card as the app's other cards look: what holds it lets it be focused and pressed. */
export function ComposedCardFrame({
  type = VERTICAL,
  header,
  content,
  id,
  focused = false,
}: Props) {
  const isHorizontal = type !== VERTICAL;
  const context = useMemo(() => ({ isActive: focused, id }), [focused, id]);
  const picture = (
    <CardFrame focused={focused}>
      <Header isHorizontal={isHorizontal}>{header}</Header>
    </CardFrame>
  );
  return (
    <CardContextProvider value={context}>
      <CardContainer isHorizontal={isHorizontal}>
        {isHorizontal ? <View style={styles.cardHeaderWrapperHorizontal}>{picture}</View> : picture}
        <Content isHorizontal={isHorizontal}>{content}</Content>
      </CardContainer>
    </CardContextProvider>
  );
}
