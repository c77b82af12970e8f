/** What is sent back for one address. */
export interface Reply {
  status: number;
  type: string;
  /**
   * Bytes, not text: `delivered` hashes them and compares their number with its limit for packing.
   */
  body: Uint8Array;
  /**
   * These go over the general headers in `delivered`, so one of the same name wins.
   */
  headers?: Readonly<Record<string, string>>;
}

const encoder = new TextEncoder();

const types: Readonly<Record<string, string>> = {
  html: 'text/html; charset=utf-8',
  js: 'text/javascript; charset=utf-8',
  css: 'text/css; charset=utf-8',
  json: 'application/json',
  txt: 'text/plain; charset=utf-8',
  ss: 'text/plain; charset=utf-8',
  png: 'image/png',
  jpg: 'image/jpeg',
  svg: 'image/svg+xml',
  mp3: 'audio/mpeg',
  flac: 'audio/flac',
  ico: 'image/x-icon',
};

/** A file with the type that its name stands for. */
export function file(name: string, body: Uint8Array | string): Reply {
  // "data.ss" gives "ss". A name without a dot counts whole, as `lastIndexOf` gives -1. Case
  // matters: "PNG" isn't found and becomes plain bytes.
  const ending = name.slice(name.lastIndexOf('.') + 1);
  return {
    status: 200,
    type: types[ending] ?? 'application/octet-stream',
    body: typeof body === 'string' ? encoder.encode(body) : body,
  };
}

export const html = (text: string): Reply => file('.html', text);
export const json = (value: unknown): Reply => file('.json', JSON.stringify(value));
/**
 * The status must follow the spread, which brings 200. All who answer with this share one object,
 * so copy it to add headers.
 */
export const missing: Reply = { ...file('.txt', 'Not found'), status: 404 };
/** Has the browser ask for the password. */
export const locked: Reply = {
  ...file(
    '.txt',
    'This touches all who play. It takes the password that the game has printed at its start. The name doesn’t matter.',
  ),
  status: 401,
  headers: { 'www-authenticate': 'Basic realm="sandbox", charset="UTF-8"' },
};
