import { ByteBuffer } from '../../framework/byteBuffer';
import { clock } from '../../platform/clock';
import { PersonalNoticeMsg } from '../../protocol/notice';
import type { WireMessage } from '../../protocol/wire';
import { payments } from './payments';

/** Milliseconds. What the server drops without a word may be asked again after this time. */
const PATIENCE = 10_000;

/** From the id of a request to that of the reply which is its own, if it has one. */
const OWN_REPLY = -100;

const replies = new Map(payments.map(([request, reply]) => [request.id, reply.id]));
const awaited = new Set(replies.values());

interface Asked {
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
    const content = contentOf(request);
    this.waiting = this.waiting.filter(one => clock.now < one.until);
    if (replies.has(request._id) && this.waiting.some(one => one.content === content)) return true;
    this.waiting.push({ content, reply, until: clock.now + PATIENCE });
    return false;
  }

  /** A reply answers all that was sent before its request, too. A prompt is taken for the refusal of the oldest. */
  hear(message: WireMessage): void {
    const answered =
      message instanceof PersonalNoticeMsg ? 0 : this.waiting.findIndex(one => one.reply === message._id);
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
