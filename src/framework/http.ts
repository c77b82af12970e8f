import { clock } from '../platform/clock';
import { loadCode } from '../platform/lateLoads';
import type { AESUtil } from './aesUtil';
import { H5Console } from './h5Console';
import { longJson } from './long';

export type HttpParams = string | Record<string, unknown> | null;
export type HttpHeaders = Record<string, string>;

/** Milliseconds after which an attempt that nobody answers has failed. A screen may be covered meanwhile. */
export const LONGEST_SILENCE = 15_000;

/** What came of a request. It succeeded when `state` is 200 and `code` is 0. */
export class HTTPResult {
  /** The reply read as JSON, or null. */
  readonly data: unknown = null;
  readonly code: number = 0;

  constructor(
    readonly state: 200 | 500,
    readonly msg: string,
  ) {
    try {
      this.data = JSON.parse(msg);
      this.code = codeOf((this.data as { code?: unknown } | null)?.code);
    } catch (error) {
      H5Console.error('Error:', (error as Error).message);
    }
  }
}

/** A code that is no number still means a failure. */
function codeOf(code: unknown) {
  const number = Number(code ?? 0);
  return Number.isNaN(number) ? -1 : number;
}

/**
 * One request to the login and data server or to an outside service, with one callback. In channel mode it names
 * the game and the package, and its JSON body and its reply are encrypted.
 */
export class HTTP {
  static readonly METHOD_GET = 'get';
  static readonly METHOD_POST = 'post';

  private _method = '';
  private _cmd = '';
  private _contentType = '';
  private _url = '';
  private _body?: string;
  private _headers = new Headers();
  private _caller: object | null = null;
  private _cb: ((result: HTTPResult) => void) | null = null;
  private _gameId = '';
  private _packageId = '';
  private _aesKey = '';
  /** Few editions have a channel mode, so the cipher comes with it. */
  private cipher?: typeof AESUtil;
  private _http: AbortController | null = null;

  constructor(
    private _retryWhenFailed = 0,
    private readonly _retryDelay = 0,
  ) {}

  /** The address as it was built. */
  get url() {
    return this._url;
  }

  /** The body as it was built. Only a JSON post has one. */
  get data() {
    return this._body;
  }

  get postJson() {
    return this._contentType === 'json';
  }

  /** The last segment of the command's path. */
  get command() {
    return this._cmd.slice(this._cmd.lastIndexOf('/') + 1);
  }

  /** Switches channel mode on. */
  setXGID(gameId: string, packageId: string, aesKey: string) {
    this._gameId = gameId;
    this._packageId = packageId;
    this._aesKey = aesKey;
  }

  get(
    baseurl: string,
    cmd: string,
    data: HttpParams | undefined,
    caller: object | null,
    cb: (result: HTTPResult) => void,
    headers?: HttpHeaders,
  ) {
    return this.start(HTTP.METHOD_GET, baseurl, cmd, data, caller, cb, '', headers);
  }

  /** With the content type "json" the parameters are the body, otherwise they go into the address. */
  post(
    baseurl: string,
    cmd: string,
    data: HttpParams | undefined,
    caller: object | null,
    cb: (result: HTTPResult) => void,
    contentType = '',
    headers?: HttpHeaders,
  ) {
    return this.start(HTTP.METHOD_POST, baseurl, cmd, data, caller, cb, contentType, headers);
  }

  /** Ends the request. Its callback is not called any more. */
  destroy() {
    clock.clearAll(this);
    this._http?.abort();
    this._http = this._caller = this._cb = null;
    this._url = this._cmd = this._contentType = this._gameId = this._packageId = this._aesKey = '';
    this._body = undefined;
  }

  private start(
    method: string,
    baseurl: string,
    cmd: string,
    data: HttpParams | undefined,
    caller: object | null,
    cb: (result: HTTPResult) => void,
    contentType: string,
    headers?: HttpHeaders,
  ) {
    this._method = method;
    this._cmd = cmd;
    this._contentType = contentType;
    this._caller = caller;
    this._cb = cb;
    this._url = addressOf(baseurl, cmd, this.postJson ? '' : queryOf(data));
    try {
      this._headers = new Headers(this.ownHeaders());
      for (const [name, value] of Object.entries(headers ?? {})) this._headers.set(name, value);
      const body = this.postJson ? bodyOf(data) : undefined;
      if (this._gameId) void this.sendEncrypted(body);
      else {
        this._body = body;
        void this.send();
      }
    } catch (error) {
      this.finish(new HTTPResult(500, String(error)));
    }
    return this;
  }

  private ownHeaders() {
    const headers: HttpHeaders = { 'Access-Control-Allow-Origin': '*' };
    if (this._method !== HTTP.METHOD_POST) return headers;
    if (this._contentType) headers['content-type'] = `application/${this._contentType}`;
    if (this._gameId) headers['x-gid'] = this._gameId;
    if (this._packageId) headers['x-pid'] = this._packageId;
    return headers;
  }

  private async sendEncrypted(body: string | undefined) {
    const { AESUtil } = await loadCode(() => import('./aesUtil'), { always: true });
    // It may have been ended meanwhile.
    if (!this._gameId) return;
    this.cipher = AESUtil;
    try {
      this._body = body === undefined ? undefined : AESUtil.CBCEncode(body, this._aesKey);
    } catch (error) {
      this.finish(new HTTPResult(500, String(error)));
      return;
    }
    void this.send();
  }

  private async send() {
    const request = new AbortController();
    this._http = request;
    const patience = setTimeout(() => request.abort(new Error('no answer')), LONGEST_SILENCE);
    try {
      const reply = await fetch(this._url, {
        method: this._method.toUpperCase(),
        headers: this._headers,
        body: this._body,
        signal: request.signal,
      });
      const text = await reply.text();
      if (this._http !== request) return;
      if (reply.ok) this.finish(new HTTPResult(200, this.decode(text)));
      else this.fail(`status ${reply.status} ${reply.statusText}`);
    } catch (error) {
      // Whoever waits has waited long enough when nobody answers.
      if (request.signal.aborted) this._retryWhenFailed = 0;
      if (this._http === request) this.fail(String(error));
    } finally {
      clearTimeout(patience);
    }
  }

  private fail(why: string) {
    if (this._retryWhenFailed <= 0) {
      this.finish(new HTTPResult(500, why));
      return;
    }
    this._retryWhenFailed--;
    if (this._retryDelay) clock.once(this._retryDelay, this, this.send);
    else void this.send();
  }

  private finish(result: HTTPResult) {
    if (result.state !== 200 || result.code !== 0) {
      const body = this._body ? `${this._body}\n` : '';
      H5Console.error(`${this._url}\n${body}${result.msg}`);
    }
    try {
      this._cb?.call(this._caller, result);
    } catch (error) {
      H5Console.error('handler failed for', this._cmd, error);
    }
    this.destroy();
  }

  /** Some replies of channel mode are not encrypted. They are taken as they are. */
  private decode(text: string) {
    if (!this.cipher) return text;
    try {
      return this.cipher.CBCDecode(text, this._aesKey) || text;
    } catch (error) {
      H5Console.error(`AES解密失败：${error}`);
      return text;
    }
  }
}

function addressOf(baseurl: string, cmd: string, query: string) {
  const address = baseurl.endsWith('/') ? baseurl + cmd : `${baseurl}/${cmd}`;
  if (query) return `${address}?${query}`;
  return address.endsWith('/') ? address : `${address}/`;
}

function queryOf(data: HttpParams | undefined) {
  if (!data) return '';
  if (typeof data === 'string') return encode(data);
  return Object.entries(data)
    .map(([name, value]) => `${name}=${value ? encode(String(value)) : ''}`)
    .join('&');
}

/** Half a character, as a text cut in two may hold, would make the encoding fail. */
function encode(text: string) {
  return encodeURIComponent(text.replace(/[\ud800-\udfff]/gu, '\ufffd'));
}

const ABSENT = /null|undefined/gi;

/** The servers expect no "null" and no "undefined" in a body. */
function bodyOf(data: HttpParams | undefined) {
  if (!data) return '';
  const text = typeof data === 'string' ? data : longJson(data).replace(/"(?:[^"\\]|\\.)*"/g, spared);
  return text.replace(ABSENT, '');
}

/** Names and players' words keep these letters, the last one as its code: somebody may be called Null. */
const spared = (text: string) =>
  text.replace(ABSENT, word => `${word.slice(0, -1)}\\u00${word.charCodeAt(word.length - 1).toString(16)}`);
