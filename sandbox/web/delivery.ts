import { createHash } from 'node:crypto';
import type { IncomingHttpHeaders, OutgoingHttpHeaders } from 'node:http';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { simulatorOrigin } from '../../src/data/replays/simulator';
import type { Reply } from './replies';

const compress = promisify(gzip);

/** The built code: such a file never changes, as its name does with its content. */
const hashedName = /\/(?:assets|gallery)\/.+-[\w-]{8}\.\w+$/;
/** Pictures, sounds and small files gain next to nothing. */
const packedType = /png|jpeg|audio/;
const smallestPacked = 1024;

/**
 * Which servers a page may ask, and who may show it. Which code it runs, each page says by itself. OPERATING.md has the
 * same for several servers.
 */
const policy = [
  // The simulator of `npm start -- --simulator` has a port of its own.
  `connect-src 'self' ${simulatorOrigin}`,
  "img-src 'self' data:",
  "media-src 'self'",
  "base-uri 'none'",
  "form-action 'none'",
  "frame-ancestors 'none'",
].join('; ');

/**
 * A reply as a resource server should send it: compressed if the browser takes that, and kept if it can't change. What a
 * browser has already isn't sent again.
 */
export async function delivered(
  path: string,
  { status, type, body, headers: own }: Reply,
  { 'accept-encoding': encodings, 'if-none-match': known }: IncomingHttpHeaders = {},
) {
  const isKept = status === 200 && hashedName.test(path);
  // Weak, as the bytes differ with the compression.
  const etag = `W/"${createHash('sha1').update(body).digest('base64url')}"`;
  const headers: OutgoingHttpHeaders = {
    'content-type': type,
    'cache-control': isKept ? 'public, max-age=31536000, immutable' : 'no-cache',
    vary: 'accept-encoding',
    etag,
    ...own,
    ...(type.startsWith('text/html') && { 'content-security-policy': policy }),
  };
  if (status === 200 && known === etag) return { status: 304, headers, body: new Uint8Array() };
  const packs = /\bgzip\b/.test(String(encodings)) && body.length >= smallestPacked && !packedType.test(type);
  if (!packs) return { status, headers, body };
  return {
    status,
    headers: { ...headers, 'content-encoding': 'gzip' },
    body: await compress(body, { level: 4 }),
  };
}
