/** A table as the television's own player writes it: each value is its name. */
const namesOf = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [Key in Name]: Key };

export const AVPlayBufferOption = namesOf('PLAYER_BUFFER_FOR_PLAY', 'PLAYER_BUFFER_FOR_RESUME');

export const AVPlayBufferSizeUnit = namesOf(
  'PLAYER_BUFFER_SIZE_IN_BYTE',
  'PLAYER_BUFFER_SIZE_IN_SECOND',
);

export const AVPlayDisplayMode = namesOf(
  'PLAYER_DISPLAY_MODE_LETTER_BOX',
  'PLAYER_DISPLAY_MODE_FULL_SCREEN',
  'PLAYER_DISPLAY_MODE_AUTO_ASPECT_RATIO',
);

export const AVPlayError = namesOf(
  'PLAYER_ERROR_NONE',
  'PLAYER_ERROR_INVALID_PARAMETER',
  'PLAYER_ERROR_NO_SUCH_FILE',
  'PLAYER_ERROR_INVALID_OPERATION',
  'PLAYER_ERROR_SEEK_FAILED',
  'PLAYER_ERROR_INVALID_STATE',
  'PLAYER_ERROR_NOT_SUPPORTED_FILE',
  'PLAYER_ERROR_INVALID_URI',
  'PLAYER_ERROR_CONNECTION_FAILED',
  // The television spells it so.
  'PLAYER_ERROR_GENEREIC',
);

export const AVPlayEvent = namesOf(
  'PLAYER_MSG_NONE',
  'PLAYER_MSG_RESOLUTION_CHANGED',
  'PLAYER_MSG_BITRATE_CHANGE',
  'PLAYER_MSG_FRAGMENT_INFO',
  'PLAYER_SPARSE_TRACK_DETECT',
  'PLAYER_STREAMING_EVENT',
  'PLAYER_MSG_HTTP_ERROR_CODE',
);

export const AVPlayPlayerState = namesOf('NONE', 'IDLE', 'READY', 'PLAYING', 'PAUSED');

export const AVPlayStreamType = namesOf('VIDEO', 'AUDIO', 'TEXT');

export const AVPlayStreamingPropertyType = namesOf(
  'COOKIE',
  'USER_AGENT',
  'PREBUFFER_MODE',
  'ADAPTIVE_INFO',
  'SET_MODE_4K',
  'PROPERTY_HD_AUDIO',
  'LISTEN_SPARSE_TRACK',
  'IS_LIVE',
  'AVAILABLE_BITRATE',
  'GET_LIVE_DURATION',
  'CURRENT_BANDWIDTH',
  'SET_VR360_MODE',
);
