import type { WireMessage } from '../../protocol/wire';

interface Asker {
  readonly request: WireMessage;
  readonly reply: new () => WireMessage;
  hear(reply: WireMessage): void;
}

/**
 * Who waits for the answers to the payments that are on their way. The hub has one wait for each class of replies, so of
 * two purchases the first would never be told. The server answers in order, and here each hears his own.
 */
export class OwnAnswers {
  private askers: Asker[] = [];

  add(asker: Asker): void {
    this.askers.push(asker);
  }

  hear(message: WireMessage): void {
    const asker = this.askers.find(({ reply }) => message instanceof reply);
    if (!asker) return;
    this.end(asker.request);
    asker.hear(message);
  }

  /** The server has handled it, or never gets it. */
  end(request: WireMessage): void {
    this.askers = this.askers.filter(one => one.request !== request);
  }

  forget(): void {
    this.askers = [];
  }
}
