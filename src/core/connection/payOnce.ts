import { ByteBuffer } from '../../framework/byteBuffer';
import { services } from '../../framework/services';
import { clock } from '../../platform/clock';
import { ReqHeartMsg, ResHeartMsg } from '../../protocol/connection';
import { isPayment, type WireMessage } from '../../protocol/wire';

/** Milliseconds. Who taps again within this time has tapped twice; later he wonders whether his tap was felt. */
const DOUBLE_TAP = 1000;
/** After so long without a word from the server the player may try again. Usually the connection is renewed by then. */
const PATIENCE = 30_000;

/** Stands for a heartbeat among the payments. */
const HEARTBEAT = 'heartbeat';

interface Sent {
  /** The bytes of a payment. */
  what: string;
  at: number;
  /** When the player last heard that it is on its way. */
  told: number;
}

/**
 * On a slow line the player taps again before he sees what the first tap has done. He pays once: the same payment isn't
 * sent a second time before the server has handled the first. That shows by its answer to a later heartbeat, whatever
 * it says to the payment itself.
 */
export class PayOnce {
  /** The payments and heartbeats that are on their way, in their order. */
  private sent: Sent[] = [];

  /** Whether the server has yet to handle a payment. */
  get isPaying(): boolean {
    return this.sent.some(one => one.what !== HEARTBEAT && isExpected(one));
  }

  /** Notes what is to be sent. Tells, the player too, if it is a payment that is on its way already. */
  isRepeated(request: WireMessage): boolean {
    const isHeartbeat = request instanceof ReqHeartMsg;
    if (!isHeartbeat && !isPayment(request)) return false;
    const what = isHeartbeat ? HEARTBEAT : contentOf(request);
    const { now } = clock;
    const first = this.sent.find(one => one.what === what && isExpected(one));
    if (isHeartbeat || !first) {
      this.sent.push({ what, at: now, told: now });
      return false;
    }
    if (now - first.told >= DOUBLE_TAP) {
      first.told = now;
      services.texts.ShowText('stillOnItsWay');
    }
    return true;
  }

  hear(message: WireMessage): void {
    if (message instanceof ResHeartMsg)
      this.sent.splice(0, this.sent.findIndex(({ what }) => what === HEARTBEAT) + 1);
  }

  /** The connection is new, and brings no reply to what was asked before. */
  forget(): void {
    this.sent = [];
  }
}

const isExpected = ({ at }: Sent) => clock.now - at < PATIENCE;

function contentOf(request: WireMessage): string {
  const buffer = new ByteBuffer(16);
  request.write(buffer);
  return `${request._id} ${buffer.bytes.slice(0, buffer.position)}`;
}
