/*
 * Supplies the context menu and the error modal with the player from the context, through one hook
 * that both share.
 */
import { usePlayerContext } from '../../../../tolvar/container/usePlayerContext';
import { connect } from '../../../../tolvar/layers/connect';
import { ContextMenu } from '../context-menu/ContextMenu';
import { ErrorModal } from '../error-modal/ErrorModal';

const usePlayer = () => ({ player: usePlayerContext().player });

export const ConnectedContextMenu = connect(ContextMenu, usePlayer);
export const ConnectedErrorModal = connect(ErrorModal, usePlayer);
