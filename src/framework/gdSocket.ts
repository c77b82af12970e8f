import { clock } from '../platform/clock';
import type { WireMessage } from '../protocol/wire';
import { ByteBuffer } from './byteBuffer';
import { H5Console } from './h5Console';
import { MsgRegPool } from './msgRegPool';
import { services } from './services';

const HEADER_SIZE = 4;
const ID_SIZE = 4;
/** The length takes the lower three bytes of the header. */
const MAX_LENGTH = 0xffffff;
const FLAG_ZLIB = 1;
/** Read bytes are thrown away only beyond this many, so that small messages cost no copying. */
const COMPACT_ABOVE = 512;
/** Letters of a message's fields that are logged. */
const LONGEST_LINE = 1000;

/** What the socket needs of a WebSocket. Tests bring their own. */
export type SocketLike = Pick<
  WebSocket,
  'binaryType' | 'readyState' | 'send' | 'close' | 'onopen' | 'onclose' | 'onerror' | 'onmessage'
>;
const OPEN = 1;

type SocketCallback = (event?: Event) => void;

/**
 * The connection to the game server. It cuts what arrives into messages and hands them on one by one, and writes
 * each message that goes out as one frame: a header of flags and length, the message id, the fields.
 */
export class GDSocket {
  /** An id without a class that ends the connection when it arrives. */
  fireErrorId = 0;

  private _socket: SocketLike | null = null;
  private _url = '';
  private _isConnected = false;
  private readonly _readBuff = new ByteBuffer();
  private _beDebug = false;
  private _filterRecvIds: readonly number[] | null = null;
  private _filterSendIds: readonly number[] | null = null;
  private _connectCallBack?: SocketCallback;
  private _closeCallBack?: SocketCallback;
  private _errorCallBack?: SocketCallback;
  private _packetCallBack?: (message: WireMessage) => void;

  constructor(private readonly open: (url: string) => SocketLike = url => new WebSocket(url)) {
    globalThis.addEventListener?.('pagehide', () => {
      if (this._isConnected) this.disconnect();
    });
  }

  get socket() {
    return this._socket;
  }

  get isConnected() {
    return this._isConnected;
  }

  /** Whether the ids of messages are logged, but for those left out. */
  setDebug(on: boolean) {
    this._beDebug = on;
  }

  logExceptRecvIds(ids: readonly number[]) {
    this._filterRecvIds = ids;
  }

  logExceptSendIds(ids: readonly number[]) {
    this._filterSendIds = ids;
  }

  configCallBack(
    connect: SocketCallback,
    close: SocketCallback,
    error: SocketCallback,
    packet: (message: WireMessage) => void,
  ) {
    this._connectCallBack = connect;
    this._closeCallBack = close;
    this._errorCallBack = error;
    this._packetCallBack = packet;
  }

  connect(host: string, port: number | string, secure = false) {
    this.cleanSocket();
    this._url = `${secure ? 'wss' : 'ws'}://${host}:${port}`;
    H5Console.log('connect Socket', this._url, localTime());
    try {
      const socket = this.open(this._url);
      this._socket = socket;
      socket.binaryType = 'arraybuffer';
      socket.onopen = event => this.onOpen(event);
      socket.onclose = event => this.onClose(event);
      socket.onerror = event => this.onError(event);
      socket.onmessage = event => this.onData(new Uint8Array(event.data));
    } catch (error) {
      H5Console.error('cannot connect to', this._url, error);
      this.onError();
    }
  }

  /** Asks for the end of the connection. The close event follows. */
  disconnect() {
    this._socket?.close();
  }

  /** Ends the connection at once. No event follows, and what was not read yet is lost. */
  cleanSocket() {
    const socket = this._socket;
    this._socket = null;
    this._isConnected = false;
    this._readBuff.clear();
    if (!socket) return;
    socket.onopen = socket.onclose = socket.onerror = socket.onmessage = null;
    socket.close();
  }

  /** Sends a message, or drops it while there is no connection. */
  sendData(message: WireMessage) {
    if (!this._isConnected || this._socket?.readyState !== OPEN) return;
    const { _id } = message;
    if (this.shallLog(this._filterSendIds, _id))
      H5Console.log('send', _id, nameOf(message), fieldsOf(message));

    const frame = new ByteBuffer(16);
    frame.position = HEADER_SIZE + ID_SIZE;
    message.write(frame);
    const total = frame.position;
    const length = total - HEADER_SIZE;
    if (length > MAX_LENGTH) {
      H5Console.error('message is too long to send', _id, length);
      return;
    }
    frame.position = 0;
    frame.W4B(length);
    frame.W4B(_id);
    this._socket.send(frame.bytes.slice(0, total));
  }

  private onOpen(event: Event) {
    H5Console.log('Socket Connect success', this._url, localTime());
    this._isConnected = true;
    this._connectCallBack?.(event);
  }

  private onClose(event: Event) {
    H5Console.error('Socket Closed', localTime());
    this.cleanSocket();
    this._closeCallBack?.(event);
  }

  private onError(event?: Event) {
    H5Console.error('Socket Error', localTime());
    this.cleanSocket();
    this._errorCallBack?.(event);
  }

  private onData(block: Uint8Array) {
    const buffer = this._readBuff;
    buffer.append(block);
    // a callback may clean the socket: the buffer is then empty and the loop ends
    while (buffer.bytesLeft >= HEADER_SIZE) {
      const header = buffer.RU4B();
      const length = header & MAX_LENGTH;
      if (length < ID_SIZE) {
        H5Console.error('frame without a message id, length', length);
        this.onError();
        return;
      }
      if (buffer.bytesLeft < length) {
        buffer.position -= HEADER_SIZE;
        break;
      }
      const id = buffer.R4B();
      this.handleFrame(id, buffer.readBytes(length - ID_SIZE), header >>> 24);
    }
    if (buffer.position <= COMPACT_ABOVE) return;
    if (buffer.bytesLeft) buffer.discardRead();
    else buffer.clear();
  }

  /** Whatever is wrong with a message costs this one alone. */
  private handleFrame(id: number, body: Uint8Array, flags: number) {
    const message = MsgRegPool.Instance.getMessage(id) as WireMessage | null;
    const isLogged = this.shallLog(this._filterRecvIds, id);
    if (isLogged) H5Console.log('recv OP:', id, nameOf(message), 'len:', body.length);
    if (!message) {
      H5Console.error('没能配置对应消息id的数据体！！！', id);
      H5Console.error('handler error', id, 'is in no file that protocol/index.ts names');
      if (this.fireErrorId > 0 && this.fireErrorId === id) this.onError();
      return;
    }
    try {
      if (body.length)
        message.read(new ByteBuffer(flags === FLAG_ZLIB ? services.inflate(body, MAX_LENGTH) : body));
      if (isLogged) H5Console.log(nameOf(message), fieldsOf(message));
      this._packetCallBack?.(message);
    } catch (error) {
      H5Console.error('message dropped', id, nameOf(message), error);
    }
  }

  private shallLog(except: readonly number[] | null, id: number) {
    return this._beDebug && !!except && !except.includes(id);
  }
}

const nameOf = (message: WireMessage | null) => message?.constructor.name;

/** The beginning of what a message says. As a text, so that the logger masks what proves who a player is. */
function fieldsOf(message: WireMessage) {
  const plain = (name: string, value: unknown) =>
    typeof value === 'bigint' ? String(value) : name === '_id' ? undefined : value;
  return JSON.stringify(message, plain).slice(0, LONGEST_LINE);
}

function localTime() {
  return new Date(clock.wallTime()).toLocaleString();
}
