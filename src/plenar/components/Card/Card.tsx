import { type ComponentType, type ReactNode, useMemo } from 'react';
import { CardContextProvider } from '../../context/CardContext';
import {
  DefaultNavigationWrapper,
  type NavigationWrapperProps,
} from '../../context/DefaultNavigationWrapper';
import { useTheme } from '../../ThemeProvider';
import { Viewport } from '../../theme';
import { AnimatedCard } from './AnimatedCard';
import { CardContainer, Content, Header } from './CardParts';

const VERTICAL = 'vertical';

export type CardLook = {
  /** Anything but "vertical" stands header and content side by side. */
  type?: string;
  forceHorizontalMobile?: boolean;
  header?: ReactNode;
  content?: ReactNode;
};

type Props = CardLook &
  NavigationWrapperProps & {
    id?: string;
    /** Looked at, by pointer or remote. */
    isActive?: boolean;
    /** Holds the focus; hosts that manage it say so. */
    focused?: boolean;
    /** Makes the card focusable and pressable; takes all that the card doesn't use. */
    navigationWrapper?: ComponentType<NavigationWrapperProps>;
  };

export function Card({
  type = VERTICAL,
  forceHorizontalMobile = false,
  header,
  content,
  id,
  isActive = false,
  focused = false,
  navigationWrapper: NavigationWrapper = DefaultNavigationWrapper,
  ...others
}: Props) {
  const { viewport } = useTheme();
  const isHorizontal = type !== VERTICAL || (forceHorizontalMobile && viewport === Viewport.MOBILE);
  const context = useMemo(() => ({ isActive, id }), [isActive, id]);
  return (
    <CardContextProvider value={context}>
      <NavigationWrapper {...others}>
        <AnimatedCard isVisible={isActive || focused}>
          <CardContainer isHorizontal={isHorizontal}>
            <Header isHorizontal={isHorizontal} focused={focused}>
              {header}
            </Header>
            <Content isHorizontal={isHorizontal}>{content}</Content>
          </CardContainer>
        </AnimatedCard>
      </NavigationWrapper>
    </CardContextProvider>
  );
}
