import { $authentication } from '../session';

const REMEMBERED_PRESSES = 3;
const IMPATIENCE_MS = 10_000;
const DOUBLE_PRESS_MS = 1000;

/** Watches how often the buttons of error screens are pressed, so that nobody retries in a circle. */
export class ErrorHandlingService {
  private errors = 0;
  /** When the last presses happened, oldest first. */
  private timeStamps: number[] = [];

  constructor(private readonly authenticationService: { logout: () => Promise<void> }) {}

  getTimeDelta(): number {
    return Date.now() - (this.timeStamps[0] ?? 0);
  }

  logError(): void {
    this.timeStamps = [...this.timeStamps.slice(1 - REMEMBERED_PRESSES), Date.now()];
  }

  /** After three quick presses, home is the better way out. */
  get shouldShowDefaultButton(): boolean {
    return this.timeStamps.length === REMEMBERED_PRESSES && this.getTimeDelta() < IMPATIENCE_MS;
  }

  get shouldBlockButton(): boolean {
    return this.timeStamps.length > 0 && this.getTimeDelta() < DOUBLE_PRESS_MS;
  }

  increment(): void {
    this.errors += 1;
  }

  get count(): number {
    return this.errors;
  }

  reset(): void {
    this.errors = 0;
    this.timeStamps = [];
  }

  async fallback(): Promise<void> {
    this.reset();
    await this.authenticationService.logout();
  }
}

export const $error = new ErrorHandlingService($authentication);
