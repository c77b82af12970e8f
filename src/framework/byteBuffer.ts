const encoder = new TextEncoder();
const decoder = new TextDecoder('utf-8', { ignoreBOM: true });

/** Texts up to this many bytes are cheaper to read byte by byte than through the decoder. */
const SHORT_TEXT = 24;

/**
 * A growable sequence of bytes with a position. Every read and write happens at the position and moves it.
 * Reading past the length throws a RangeError.
 */
export class ByteBuffer {
  position = 0;
  /** The game's protocol is big-endian throughout; other files may be not. */
  littleEndian = false;
  /** Whether a text or list beyond its bound fails. Else it is cut: one player's words must not cost another a message. */
  isStrict = false;
  private _length = 0;
  private data: Uint8Array<ArrayBufferLike>;
  private view: DataView;

  /** Takes the room to start with, or bytes to read. The bytes are used in place, not copied. */
  constructor(source: number | Uint8Array = 16) {
    this.data = typeof source === 'number' ? new Uint8Array(source) : source;
    this._length = typeof source === 'number' ? 0 : source.length;
    this.view = viewOf(this.data);
  }

  get length() {
    return this._length;
  }

  get bytesLeft() {
    return this._length - this.position;
  }

  /** The bytes written so far, as a view that the next write may outdate. */
  get bytes() {
    return this.data.subarray(0, this._length);
  }

  clear() {
    this.position = 0;
    this._length = 0;
  }

  /** Adds bytes at the end and leaves the position where it is. */
  append(bytes: Uint8Array) {
    const end = this._length;
    this.reserve(end + bytes.length);
    this.data.set(bytes, end);
    this._length = end + bytes.length;
  }

  /** Forgets the bytes before the position. */
  discardRead() {
    const rest = this.data.slice(this.position, this._length);
    this.data = rest;
    this.view = viewOf(rest);
    this._length = rest.length;
    this.position = 0;
  }

  writeBytes(bytes: Uint8Array) {
    const at = this.grow(bytes.length);
    this.data.set(bytes, at);
  }

  /** The next bytes, as a view on this buffer. */
  readBytes(count: number) {
    const at = this.advance(count);
    return this.data.subarray(at, at + count);
  }

  /** Writes a signed 8-bit integer. */
  WB(value: number) {
    const at = this.grow(1);
    this.view.setInt8(at, value);
  }
  RB() {
    return this.view.getInt8(this.advance(1));
  }

  /** Writes an unsigned 8-bit integer. */
  WUB(value: number) {
    const at = this.grow(1);
    this.view.setUint8(at, value);
  }
  RUB() {
    return this.view.getUint8(this.advance(1));
  }

  /** Writes a signed 16-bit integer. */
  W2B(value: number) {
    const at = this.grow(2);
    this.view.setInt16(at, value, this.littleEndian);
  }
  R2B() {
    return this.view.getInt16(this.advance(2), this.littleEndian);
  }

  /** Writes an unsigned 16-bit integer. */
  W2UB(value: number) {
    const at = this.grow(2);
    this.view.setUint16(at, value, this.littleEndian);
  }
  RU2B() {
    return this.view.getUint16(this.advance(2), this.littleEndian);
  }

  /** Writes a signed 32-bit integer. */
  W4B(value: number) {
    const at = this.grow(4);
    this.view.setInt32(at, value, this.littleEndian);
  }
  R4B() {
    return this.view.getInt32(this.advance(4), this.littleEndian);
  }

  /** Writes an unsigned 32-bit integer. */
  WU4B(value: number) {
    const at = this.grow(4);
    this.view.setUint32(at, value, this.littleEndian);
  }
  RU4B() {
    return this.view.getUint32(this.advance(4), this.littleEndian);
  }

  /** Writes a single-precision number. */
  WF(value: number) {
    const at = this.grow(4);
    this.view.setFloat32(at, value, this.littleEndian);
  }
  RF() {
    return this.view.getFloat32(this.advance(4), this.littleEndian);
  }

  /** Writes a double-precision number. */
  W8F(value: number) {
    const at = this.grow(8);
    this.view.setFloat64(at, value, this.littleEndian);
  }
  R8F() {
    return this.view.getFloat64(this.advance(8), this.littleEndian);
  }

  /** Writes a signed 64-bit integer, most significant byte first whatever the byte order. */
  WL(value: bigint) {
    const at = this.grow(8);
    this.view.setBigInt64(at, value);
  }
  RL() {
    return this.view.getBigInt64(this.advance(8));
  }

  /** Writes a text as its UTF-8 byte count and bytes. An absent text comes back as an empty one. */
  WS(text: string | null | undefined) {
    const start = this.grow(4);
    let count = 0;
    if (text) {
      // a UTF-16 unit takes at most three bytes
      this.reserve(start + 4 + text.length * 3);
      count = encoder.encodeInto(text, this.data.subarray(start + 4)).written;
      this.grow(count);
    }
    this.view.setInt32(start, count, this.littleEndian);
  }
  /** Reads a text, but no more of its bytes than the longest may have. */
  RS(longest = Number.POSITIVE_INFINITY) {
    const count = this.RU4B();
    const start = this.advance(count);
    let end = start + count;
    if (count > longest) {
      if (this.isStrict) throw new RangeError(`A text of ${count} bytes, where ${longest} are the most`);
      end = start + longest;
      // no character is cut through
      while (end > start && (this.data[end] & 0xc0) === 0x80) end--;
    }
    if (end - start > SHORT_TEXT) return decoder.decode(this.data.subarray(start, end));
    let text = '';
    for (let i = start; i < end; i++) {
      const byte = this.data[i];
      if (byte > 127) return decoder.decode(this.data.subarray(start, end));
      text += String.fromCharCode(byte);
    }
    return text;
  }

  /** Moves the position over bytes about to be read and gives where they start. */
  private advance(count: number) {
    const start = this.position;
    if (start + count > this._length) {
      throw new RangeError(`${count} bytes wanted, ${this._length - start} left`);
    }
    this.position = start + count;
    return start;
  }

  /** Makes room for bytes about to be written, moves the position over them and gives where they start. */
  private grow(count: number) {
    const start = this.position;
    const end = start + count;
    if (end > this.data.length) this.reserve(end);
    if (end > this._length) this._length = end;
    this.position = end;
    return start;
  }

  private reserve(size: number) {
    if (size <= this.data.length) return;
    const data = new Uint8Array(Math.max(size, this.data.length * 2));
    data.set(this.data.subarray(0, this._length));
    this.data = data;
    this.view = viewOf(data);
  }
}

function viewOf(bytes: Uint8Array) {
  return new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
}
