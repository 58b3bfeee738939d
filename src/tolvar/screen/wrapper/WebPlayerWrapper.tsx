/*
 * Connects the wrapper to the store, so that settings and voice requests arrive as props and their
 * changes can be seen in its componentDidUpdate.
 */
import { connect } from 'react-redux';
import { AccountSelectors } from '../../../data/user/account/selectors';
import type { RootState } from '../../../store/rootReducers';
import type { WebPlayerWrapperProps } from '../types';
import type { StoreProps } from './types';
import { WebPlayerWrapperBase } from './WebPlayerWrapperBase';

/**
 * Existing values are passed on without building new ones here: react-redux compares the fields
 * shallowly, and a fresh object in one would redraw the wrapper after each store change.
 */
const mapState = (state: RootState): StoreProps => ({
  userPreferences: AccountSelectors.getUserPreferencesState(state),
  deviceSubtitleSetting: state.appLifecycle.deviceSubtitleSetting,
  voicePlayPosition: state.videoPlayerStatus.voicePlayPosition,
  voiceSkipOffset: state.videoPlayerStatus.voiceSkipOffset,
  voicePlayNextTrackFlag: state.videoPlayerStatus.voicePlayNextTrackFlag,
  voicePlayPreviousTrackFlag: state.videoPlayerStatus.voicePlayPreviousTrackFlag,
});

/** Plays the page's item, as the viewer prefers and asks. */
export const WebPlayerWrapper = connect<StoreProps, object, WebPlayerWrapperProps, RootState>(
  mapState,
  {},
)(WebPlayerWrapperBase);
