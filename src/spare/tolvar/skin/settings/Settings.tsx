/*
 * Keeps whether the settings menu is open and draws the cog that opens it. Settings owns that
 * state and puts the context around SettingsControl, which draws the button and the menu. Opening
 * and closing also tell the player's overlay, so the two have to change together.
 */
import { useRef, useState } from 'react';
import { usePlayerContext } from '../../../../tolvar/container/usePlayerContext';
import { css } from '../../../../tolvar/layers/css';
import { CogIcon } from '../icons/WebSkinIcons';
import { Button } from '../pieces/Button';
import { useClosing } from '../pieces/useClosing';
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
};

/**
 * A component of its own because it reads the settings context, which has a value from the
 * provider only below the point where Settings draws it.
 */
function SettingsControl({ closeSettings, onClick, isOpen }: ControlProps) {
  const { showSettingsControl } = useSettingsContext();
  const container = useRef<HTMLDivElement>(null);
  const cog = useRef<HTMLButtonElement>(null);

  useClosing({
    ref: container,
    isOpen,
    close: closeSettings,
    opener: cog,
    isInside: isSettingsNode,
  });

  // This return stands after the hooks, since React needs the same hooks in the same order on each
  // render.
  if (!showSettingsControl) return null;
  return (
    <div ref={container} className={css(CLASSNAME, 'kq-control', { 'kq-settings--open': isOpen })}>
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

  const closeSettings = () => {
    keepOverlayActivated(false, true);
    setIsOpen(false);
  };

  // Closing by the cog takes the same way as closing through useClosing, so the overlay is
  // released in either case.
  const toggle = () => {
    if (isOpen) return closeSettings();
    keepOverlayActivated(true);
    setIsOpen(true);
  };

  return (
    <SettingsContextProvider {...options}>
      <SettingsControl closeSettings={closeSettings} onClick={toggle} isOpen={isOpen} />
    </SettingsContextProvider>
  );
}
