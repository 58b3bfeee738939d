/** The bridge to Comcast's televisions. This build has none, so that every call is empty. */
export const fireboltStartContent = (_contentId: string) => {};
export const fireboltStopContent = (_contentId: string) => {};
export const fireboltSendError = (_error: unknown, _source = '', _isVisible = true) => {};
export const fireboltExit = () => {};
