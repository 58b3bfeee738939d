import type { ReactNode } from 'react';

type Props = { children?: ReactNode; isVisible?: boolean; isRtL?: boolean; isMobile?: boolean };

/** Around a panel that nobody animates. */
export const DefaultWrapper = ({ children }: Props) => children;
