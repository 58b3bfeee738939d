import type { Observable, Subscription } from 'rxjs';
import type { Logger } from './types';

export type Listener<E, T extends keyof E> = (type: T, payload: E[T]) => void;

/** A group of listeners that end together. */
export interface SubscriptionContext<E> {
  on<T extends keyof E>(type: T, listener: Listener<E, T>): SubscriptionContext<E>;
  unsubscribe(): void;
}

type AnyListener = (type: never, payload: never) => void;

/** An event source. Listeners are called in the order in which they came. */
export class EventProxy<E extends object> {
  private listeners = new Map<keyof E, AnyListener[]>();
  private attached = new Map<keyof E, Map<Observable<unknown>, Subscription>>();
  /** What stands in for a listener that is called once, with that listener. */
  private originals = new WeakMap<AnyListener, AnyListener>();

  constructor(protected logger?: Pick<Logger, 'error'>) {
    // They are handed on as plain functions.
    this.emit = this.emit.bind(this);
    this.on = this.on.bind(this);
    this.once = this.once.bind(this);
    this.off = this.off.bind(this);
  }

  emit<T extends keyof E>(type: T, payload?: E[T]): void {
    for (const listener of this.listeners.get(type) ?? []) {
      try {
        (listener as Listener<E, T>)(type, payload as E[T]);
      } catch (error) {
        (this.logger ?? console).error(`A listener of "${String(type)}" failed`, error);
      }
    }
  }

  on<T extends keyof E>(type: T, listener: Listener<E, T>): void {
    // A new list each time: an event under way keeps the one that it began with.
    this.listeners.set(type, [...(this.listeners.get(type) ?? []), listener]);
  }

  /** Calls the listener for the first event, of whichever of the given types. */
  once<T extends keyof E>(types: T | readonly T[], listener: Listener<E, T>): void {
    const all = Array.isArray(types) ? (types as readonly T[]) : [types as T];
    const first: Listener<E, T> = (type, payload) => {
      for (const each of all) this.off(each, first);
      listener(type, payload);
    };
    this.originals.set(first, listener);
    for (const type of all) this.on(type, first);
  }

  off<T extends keyof E>(type: T, listener: Listener<E, T>): void {
    const listeners = this.listeners.get(type) ?? [];
    const found = listeners.includes(listener)
      ? listener
      : listeners.find((each) => this.originals.get(each) === listener);
    this.listeners.set(
      type,
      listeners.filter((each) => each !== found),
    );
  }

  createSubscriptionContext(): SubscriptionContext<E> {
    const ends: (() => void)[] = [];
    const context: SubscriptionContext<E> = {
      on: (type, listener) => {
        this.on(type, listener);
        ends.push(() => this.off(type, listener));
        return context;
      },
      unsubscribe: () => {
        for (const end of ends.splice(0)) end();
      },
    };
    return context;
  }

  /** Emits what the stream gives, until `detach`. */
  attach<T extends keyof E>(type: T, stream: Observable<E[T]>): void {
    this.detach(type, stream);
    const streams = this.attached.get(type) ?? new Map();
    this.attached.set(type, streams);
    streams.set(
      stream,
      stream.subscribe((payload) => this.emit(type, payload)),
    );
  }

  detach<T extends keyof E>(type: T, stream: Observable<E[T]>): void {
    this.attached.get(type)?.get(stream)?.unsubscribe();
    this.attached.get(type)?.delete(stream);
  }

  protected removeAllListeners() {
    this.listeners.clear();
    for (const streams of this.attached.values()) {
      for (const subscription of streams.values()) subscription.unsubscribe();
    }
    this.attached.clear();
  }
}
