/*
 * Collects the playback errors of a player and lists them in a dialog that a keyboard shortcut
 * shows and hides. They come from the streaming engine where it reports its own, and otherwise
 * from the player's error event, so one failure isn't listed twice. Collecting goes on while the
 * dialog is hidden, because hiding only changes a class. The open state is held here unless the
 * owner controls it.
 */
import { useEffect, useRef, useState } from 'react';
import { EventTypes } from '../../../../tolvar/player/enums';
import type { Player } from '../../../../tolvar/player/Player';
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import { CheckIcon, Close } from '../icons/WebSkinIcons';
import { isShortcutPressed, type KeyboardShortcut } from '../pieces/page';
import { useClosing } from '../pieces/useClosing';
import { useCopy } from '../pieces/useCopy';
import { useFocusOnMenuItem } from '../pieces/useFocusOnMenuItem';
import {
  type ErrorModalMessage,
  followEngine,
  type ReportedError,
  tellsErrors,
} from './engineErrors';
import './error-modal.css';

type Props = {
  player?: Player;
  /** Shows and hides the list; Shift+M when not given. */
  shortcut?: Partial<KeyboardShortcut>;
  onModalClose?(): void;
  onClearMessages?(): void;
  controlledState?: {
    isModalActive?: boolean;
    onIsModalActiveChange?(isActive: boolean): void;
  };
};

function useErrors(player?: Player) {
  const [messages, setMessages] = useState<ErrorModalMessage[]>([]);

  useEffect(() => {
    if (!player) return;
    // The updater form builds on the latest list, though this effect runs once per player and
    // would otherwise hold an old one.
    const add = (error: ReportedError) =>
      setMessages((before) => [{ ...error, timestamp: new Date().toISOString() }, ...before]);
    // It may have been made before this was shown.
    followEngine(player.getHandler(), add);
    // A handler created later has its own engine, which must be followed anew.
    const subscription = player
      .createSubscriptionContext()
      .on(EventTypes.HANDLER_CREATED, (_, { handler }) => followEngine(handler, add))
      .on(EventTypes.ERROR, (_, { type, message }) => {
        // The handler is looked up at the time of the error, as it may have changed since the
        // effect ran.
        if (!tellsErrors(player.getHandler())) add({ errorType: type, message });
      });
    return () => subscription.unsubscribe();
  }, [player]);

  return { messages, clear: () => setMessages([]) };
}

/** What went wrong with playback, newest first: for those who look after the service. */
export function ErrorModal(props: Props) {
  const { player, shortcut, onModalClose, onClearMessages, controlledState } = props;
  const { messages, clear } = useErrors(player);
  const [isHeldActive, setIsHeldActive] = useState(false);
  // False counts as given, so an owner can keep the dialog shut; only a missing value falls back
  // to the state held here.
  const isActive = controlledState?.isModalActive ?? isHeldActive;
  // An owner that sets `isModalActive` needs this callback too: without it, closing changes only
  // the held state, which is then not looked at.
  const setIsActive = controlledState?.onIsModalActiveChange ?? setIsHeldActive;
  const { label, copy } = useCopy('Copy', 'Copied!');
  const modal = useRef<HTMLDivElement>(null);
  const closeButton = useRef<HTMLButtonElement>(null);
  useFocusOnMenuItem({ ref: closeButton, focusable: isActive, onCurrentElement: true });

  // Used by the button and by `useClosing`. The shortcut below bypasses it, so hiding the list
  // that way doesn't call `onModalClose`.
  const close = () => {
    onModalClose?.();
    setIsActive(false);
  };
  // Whoever reads it may use the player beside it.
  useClosing({ ref: modal, isOpen: isActive, close, isInside: () => true });

  // There is no dependency list on purpose: the listener is replaced after each render, so it sees
  // the current `isActive`, setter and shortcut. With an empty list it would keep toggling from
  // the first state.
  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => {
      // Given parts override the defaults one by one: `{ key: 'e' }` still needs Shift.
      if (isShortcutPressed(event, { key: 'm', shift: true, ...shortcut })) setIsActive(!isActive);
    };
    document.addEventListener('keydown', onKeyDown);
    return () => document.removeEventListener('keydown', onKeyDown);
  });

  const isOk = !messages.length;
  // The dialog stays in the document when closed. Its footer, with the buttons to clear and copy,
  // exists only while there are messages.
  return (
    <div className={css('kq-error-modal-overlay', { 'kq-error-modal-overlay--in': isActive })}>
      <div ref={modal} className="kq-error-modal" role="dialog" aria-label="Playback Errors">
        <div className={css('kq-error-modal__heading', { 'kq-error-modal__heading--ok': isOk })}>
          <p>Playback Errors</p>
          <button type="button" ref={closeButton} onClick={close}>
            <Close />
            ESC
          </button>
        </div>
        <div className="kq-error-modal__content">
          {isOk && (
            <div className="kq-error-modal__ok">
              <CheckIcon />
              No Errors!
            </div>
          )}
          {messages.map(({ timestamp, errorType, message, reason }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two errors may be alike, even in time.
            <div key={index} className="kq-error-modal__message">
              <div className="kq-error-modal__timestamp">{timestamp}</div>
              <div className="kq-error-modal__content">
                {`${errorType}: ${message}.${reason ? ` ${reason}` : ''}`}
              </div>
            </div>
          ))}
        </div>
        {!isOk && (
          <div className="kq-error-modal__footer">
            <button
              type="button"
              className="kq-error-modal__clear"
              onClick={() => {
                // The owner is told first; then the list held here is emptied.
                onClearMessages?.();
                clear();
              }}
            >
              Clear
            </button>
            <button type="button" className="kq-error-modal__copy" onClick={() => copy(messages)}>
              {label}
            </button>
          </div>
        )}
      </div>
    </div>
  );
}
