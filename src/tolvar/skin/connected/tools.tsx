/*
 * Connects the context menu and the error modal through one hook that picks just the player from
 * the context.
 */
import { usePlayerContext } from '../../container/usePlayerContext';
import { ContextMenu } from '../context-menu/ContextMenu';
import { ErrorModal } from '../error-modal/ErrorModal';
import { connect } from './connect';

const usePlayer = () => ({ player: usePlayerContext().player });

export const ConnectedContextMenu = connect(ContextMenu, usePlayer);
export const ConnectedErrorModal = connect(ErrorModal, usePlayer);
