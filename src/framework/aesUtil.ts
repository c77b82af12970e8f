import { cbc } from '@noble/ciphers/aes.js';

/** AES in CBC mode with PKCS#7 padding. The first 16 bytes of the key are also the initialisation vector. */
export class AESUtil {
  /** Gives Base64 text. */
  static CBCEncode(text: string, key: string) {
    const bytes = cipher(key).encrypt(new TextEncoder().encode(text));
    return btoa(Array.from(bytes, byte => String.fromCharCode(byte)).join(''));
  }

  /** Fails for a text that is not Base64 or was encrypted with another key. */
  static CBCDecode(text: string, key: string) {
    const bytes = Uint8Array.from(atob(text), letter => letter.charCodeAt(0));
    return new TextDecoder('utf-8', { fatal: true }).decode(cipher(key).decrypt(bytes));
  }

  /** Fits a key to a size that AES knows: 16, 24 or 32 characters. */
  static PaddingKey(key: string) {
    const size = key.length < 24 ? 16 : key.length < 32 ? 24 : 32;
    return key.slice(0, size).padEnd(size, '\0');
  }
}

function cipher(key: string) {
  const bytes = new TextEncoder().encode(AESUtil.PaddingKey(key));
  return cbc(bytes, bytes.subarray(0, 16));
}
