import { useEffect, useRef, useState } from 'react';
import { copyToClipboard } from './page';

const SHOWN = 1000;

/** The label of what copies: for a second it says that it has. */
export function useCopy(label: string, copiedLabel: string, onEnd?: () => void) {
  const [isCopied, setIsCopied] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const copy = async (value: unknown) => {
    if (!(await copyToClipboard(value))) return;
    setIsCopied(true);
    timer.current = setTimeout(() => {
      onEnd?.();
      setIsCopied(false);
    }, SHOWN);
  };
  return { label: isCopied ? copiedLabel : label, copy };
}
