import type { OutgoingHttpHeaders } from 'node:http';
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

/** Pages run and load what comes from here, and nothing else. OPERATING.md has the same for several servers. */
const policy = [
  "default-src 'none'",
  "script-src 'self'",
  "style-src 'self'",
  // The simulator of `npm start -- --simulator` has a port of its own.
  `connect-src 'self' ${simulatorOrigin}`,
  "img-src 'self' data:",
  "media-src 'self'",
  "base-uri 'none'",
  "form-action 'none'",
  "frame-ancestors 'none'",
].join('; ');

/** A reply as a resource server should send it: compressed if the browser takes that, and kept if it can't change. */
export async function delivered(path: string, { status, type, body }: Reply, acceptedEncodings = '') {
  const isKept = status === 200 && hashedName.test(path);
  const headers: OutgoingHttpHeaders = {
    'content-type': type,
    'cache-control': isKept ? 'public, max-age=31536000, immutable' : 'no-cache',
    vary: 'accept-encoding',
    ...(type.startsWith('text/html') && { 'content-security-policy': policy }),
  };
  const packs = /\bgzip\b/.test(acceptedEncodings) && body.length >= smallestPacked && !packedType.test(type);
  if (!packs) return { status, headers, body };
  return {
    status,
    headers: { ...headers, 'content-encoding': 'gzip' },
    body: await compress(body, { level: 4 }),
  };
}
