import { type RefObject, useCallback, useEffect, useRef, useState } from 'react';
import { usePlayerContext } from '../../../../tolvar/container/usePlayerContext';
import { css } from '../../../../tolvar/layers/css';
import { KeyCode } from '../../../../tolvar/player/enums';
import { CogIcon } from '../icons/WebSkinIcons';
import { Button } from '../pieces/Button';
import { CLASSNAME } from './constants';
import {
  SettingsContextProvider,
  type SettingsOptions,
  useSettingsContext,
} from './SettingsContext';
import { SettingsMenu } from './SettingsMenu';
import './settings.css';
import { isSettingsNode } from './utils';

type ControlProps = {
  closeSettings(): void;
  onClick(): void;
  isOpen: boolean;
  containerRef: RefObject<HTMLDivElement | null>;
};

function SettingsControl({ closeSettings, onClick, isOpen, containerRef }: ControlProps) {
  const { showSettingsControl } = useSettingsContext();
  const cog = useRef<HTMLButtonElement>(null);

  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.key !== KeyCode.ESCAPE) return;
      event.preventDefault();
      closeSettings();
      if (isSettingsNode(document.activeElement)) cog.current?.focus();
    };
    document.body.addEventListener('keydown', onKeyDown);
    return () => document.body.removeEventListener('keydown', onKeyDown);
  }, [closeSettings]);

  if (!showSettingsControl) return null;
  return (
    <div
      ref={containerRef}
      className={css(CLASSNAME, 'kq-control', { 'kq-settings--open': isOpen })}
    >
      <Button
        ref={cog}
        onClick={onClick}
        aria-label="Settings"
        aria-haspopup="menu"
        aria-expanded={isOpen}
      >
        <div className="kq-menu__icon">
          <CogIcon />
        </div>
      </Button>
      <SettingsMenu isOpen={isOpen} />
    </div>
  );
}

/** The cog with its menu: speed, sound, captions, quality, and whether the next item plays by itself. */
export function Settings(options: SettingsOptions) {
  const { overlayStates } = usePlayerContext();
  const { keepOverlayActivated } = overlayStates;
  const [isOpen, setIsOpen] = useState(false);
  const container = useRef<HTMLDivElement>(null);

  const closeSettings = useCallback(() => {
    keepOverlayActivated(false, true);
    setIsOpen(false);
  }, [keepOverlayActivated]);

  const toggle = () => {
    if (isOpen) return closeSettings();
    keepOverlayActivated(true);
    setIsOpen(true);
  };

  useEffect(() => {
    if (!isOpen) return;
    const onClick = ({ target }: MouseEvent) => {
      if (target !== container.current && !isSettingsNode(target as Element)) closeSettings();
    };
    document.body.addEventListener('click', onClick);
    return () => document.body.removeEventListener('click', onClick);
  }, [isOpen, closeSettings]);

  return (
    <SettingsContextProvider {...options}>
      <SettingsControl
        closeSettings={closeSettings}
        onClick={toggle}
        isOpen={isOpen}
        containerRef={container}
      />
    </SettingsContextProvider>
  );
}
