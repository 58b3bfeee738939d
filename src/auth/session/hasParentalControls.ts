import { $storage } from '../../core/storage';

/** Whether the session's token holds the viewer behind parental control. */
export async function hasParentalControls(): Promise<boolean> {
  try {
    return Boolean((await $storage.getDecodedToken()).par);
  } catch {
    throw new Error('Error getting decoded token');
  }
}
