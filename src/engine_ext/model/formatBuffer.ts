import { ByteBuffer } from '../../framework/byteBuffer';

const encoder = new TextEncoder();
const decoder = new TextDecoder();

/** The byte order and text forms that all 3D files share. Reading past the end throws a RangeError. */
export class FormatBuffer extends ByteBuffer {
  override littleEndian = true;

  /** A text after its 16-bit byte count. */
  readText() {
    return decoder.decode(this.readBytes(this.RU2B()));
  }
  writeText(text: string) {
    const bytes = encoder.encode(text);
    this.W2UB(bytes.length);
    this.writeBytes(bytes);
  }

  /** Bytes after their 32-bit count. */
  readBlock() {
    return this.readBytes(this.RU4B());
  }
  writeBlock(bytes: Uint8Array) {
    this.WU4B(bytes.length);
    this.writeBytes(bytes);
  }

  /** A text of so many characters: a byte from 128 up opens a run of (byte - 128) two-byte characters. */
  readCustomString(characters: number) {
    let text = '';
    while (text.length < characters) {
      const byte = this.RUB();
      if (byte < 128) text += String.fromCharCode(byte);
      else for (let run = byte - 128; run > 0; run--) text += String.fromCharCode(this.RU2B());
    }
    return text;
  }
  writeCustomString(text: string) {
    for (let i = 0; i < text.length; ) {
      if (text.charCodeAt(i) < 128) {
        this.WUB(text.charCodeAt(i++));
        continue;
      }
      let end = i;
      while (end < text.length && end - i < 127 && text.charCodeAt(end) >= 128) end++;
      this.WUB(128 + end - i);
      for (; i < end; i++) this.W2UB(text.charCodeAt(i));
    }
  }

  readFloats(count: number) {
    const bytes = this.readBytes(count * 4);
    return new Float32Array(bytes.slice().buffer);
  }
  writeFloats(values: ArrayLike<number>) {
    for (let i = 0; i < values.length; i++) this.WF(values[i]);
  }
}
