import { ByteBuffer } from '../../framework/byteBuffer';
import { clock } from '../../platform/clock';
import { PersonalNoticeMsg } from '../../protocol/notice';
import type { MessageClass, WireMessage } from '../../protocol/wire';

/** Milliseconds. What the server drops without a word may be asked again after this time. */
const PATIENCE = 10_000;

/** From the id of a request to that of the reply which is its own, if it has one. */
const OWN_REPLY = -100;

const replies = new Map<number, number>();
const awaited = new Set<number>();

/** The messages of the game load after the login screen, and with them the list of those that are payments. */
export function learnPayments(payments: readonly (readonly [MessageClass, MessageClass])[]): void {
  for (const [request, reply] of payments) {
    replies.set(request.id, reply.id);
    awaited.add(reply.id);
  }
}

interface Asked {
  /** Its bytes, if it is a payment. */
  content: string;
  reply: number;
  until: number;
}

/**
 * On a slow line the player taps again before he sees what the first tap has done. He pays once: the same payment isn't
 * sent a second time while its reply is on the way.
 */
export class PayOnce {
  /**
   * Payments, and questions that have the same reply as one of them. They stand in the order in which they were sent,
   * which is also that of the replies.
   */
  private waiting: Asked[] = [];

  /** Notes what is sent, and tells whether it is a payment that is waiting for its reply already. */
  isRepeated(request: WireMessage): boolean {
    const reply = replies.get(request._id) ?? request._id + OWN_REPLY;
    if (!awaited.has(reply)) return false;
    const content = replies.has(request._id) ? contentOf(request) : '';
    this.waiting = this.waiting.filter(one => clock.now < one.until);
    if (content && this.waiting.some(one => one.content === content)) return true;
    this.waiting.push({ content, reply, until: clock.now + PATIENCE });
    return false;
  }

  /** A prompt is taken for the refusal of the oldest payment. Whatever was sent before it is answered, too. */
  hear(message: WireMessage): void {
    const isRefusal = message instanceof PersonalNoticeMsg;
    const answered = this.waiting.findIndex(({ content, reply }) =>
      isRefusal ? content : reply === message._id,
    );
    this.waiting.splice(0, answered + 1);
  }

  /** The connection is new, and brings no reply to what was asked before. */
  forget(): void {
    this.waiting = [];
  }
}

function contentOf(request: WireMessage): string {
  const buffer = new ByteBuffer(16);
  request.write(buffer);
  return `${request._id} ${buffer.bytes.slice(0, buffer.position)}`;
}
