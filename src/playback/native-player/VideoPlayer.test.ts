import { expect, test, vi } from 'vitest';
import { type AlertParams, showAlert } from '../../navigation/showAlert';
import { VideoPlayer } from './VideoPlayer';

vi.mock('../../navigation/showAlert');

test('asks once about an error, and again after a question that was left without an answer', () => {
  const player = new VideoPlayer({ data: {} } as never);
  player.handleBehindLiveWindowError();
  player.handleBehindLiveWindowError();
  expect(showAlert).toHaveBeenCalledTimes(1);
  const [question] = vi.mocked(showAlert).mock.lastCall as [AlertParams];
  question.onClose?.();
  player.handleBehindLiveWindowError();
  expect(showAlert).toHaveBeenCalledTimes(2);
});
