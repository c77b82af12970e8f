import { ByteBuffer } from '../../framework/byteBuffer';
import { clock } from '../../platform/clock';
import { PersonalNoticeMsg } from '../../protocol/notice';
import type { WireMessage } from '../../protocol/wire';
import { payments } from './payments';

/** Milliseconds. What the server drops without a word may be asked again after this time. */
const PATIENCE = 10_000;

const replies = new Map(payments.map(([request, reply]) => [request.id, reply.id]));

interface Payment {
  content: string;
  reply: number;
  until: number;
}

/**
 * On a slow line the player taps again before he sees what the first tap has done. He pays once: the same payment isn't
 * sent a second time while its reply is on the way.
 */
export class PayOnce {
  /** In the order in which they were sent, which is also that of the replies. */
  private waiting: Payment[] = [];

  /** Notes a payment, and tells whether the same one is waiting for its reply. */
  isRepeated(request: WireMessage): boolean {
    const reply = replies.get(request._id);
    if (!reply) return false;
    const content = contentOf(request);
    this.waiting = this.waiting.filter(one => clock.now < one.until);
    if (this.waiting.some(one => one.content === content)) return true;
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
