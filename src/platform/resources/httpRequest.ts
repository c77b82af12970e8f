import { page } from '../page';
import { reasonOf, report } from '../report';

export type ResponseType = 'text' | 'json' | 'arraybuffer' | 'blob';

export interface TransportRequest {
  url: string;
  method: string;
  headers: Record<string, string>;
  body: BodyInit | undefined;
  responseType: 'text' | 'arraybuffer' | 'blob';
  /** The server itself is asked, whatever the browser keeps. */
  isFresh?: boolean;
}

export interface TransportReply {
  /** The HTTP status. */
  status: number;
  data: unknown;
  /** "OK_DATA" marks data that is ready for use and must not be parsed. */
  responseType?: string;
}

/** Milliseconds after which a server that sends nothing more is given up. */
const longestSilence = 15_000;

/** How requests leave the client. Tests and a client without a screen answer from memory. */
export const transport: { send: (request: TransportRequest) => Promise<TransportReply> } = {
  async send({ url, method, headers, body, responseType, isFresh }) {
    const patience = new AbortController();
    let end: ReturnType<typeof setTimeout> | undefined;
    const listen = () => {
      clearTimeout(end);
      end = setTimeout(() => patience.abort(new Error('the server fell silent')), longestSilence);
    };
    const heard = new TransformStream<Uint8Array, Uint8Array>({
      transform(part, out) {
        listen();
        out.enqueue(part);
      },
    });
    listen();
    try {
      const { signal } = patience;
      const cache = isFresh || !page.mayKeep(url) ? 'reload' : 'default';
      const reply = await fetch(url, { method: method.toUpperCase(), headers, body, signal, cache });
      if (!reply.ok) return { status: reply.status, data: undefined };
      const read = { text: 'text', arraybuffer: 'arrayBuffer', blob: 'blob' } as const;
      const whole = new Response(reply.body?.pipeThrough(heard), reply);
      return { status: reply.status, data: await whole[read[responseType]]() };
    } finally {
      clearTimeout(end);
    }
  },
};

/** A load that failed. The status is the server's, 0 when no answer came. */
export class LoadError extends Error {
  constructor(
    readonly status: number,
    message: string,
    /** Another try right away would bring no more. */
    readonly isFinal = false,
  ) {
    super(message);
  }
}

/** Refusals that pass by themselves. */
const passing = [408, 409, 429];

/** Whether a failure counts against an address. Otherwise its server is in trouble. */
export const isRefusal = (status: number) =>
  status === 0 || (status >= 400 && status < 500 && !passing.includes(status));

/** A file that arrived and can't be read counts as refused: another try may bring a whole one. */
export const unreadable = 422;

export class HttpRequest {
  /** Headers hold names and values in turn. Fails with a `LoadError`. */
  static async send(
    url: string,
    body?: unknown,
    method = 'get',
    responseType: ResponseType = 'text',
    headers?: readonly string[],
    isFresh = false,
  ): Promise<unknown> {
    const isText = !body || typeof body === 'string';
    const list = headers ?? [
      'Content-Type',
      isText ? 'application/x-www-form-urlencoded' : 'application/json',
    ];
    const request: TransportRequest = {
      url,
      method,
      headers: {},
      body: method.toLowerCase() === 'get' || !body ? undefined : encode(body),
      responseType: responseType === 'json' ? 'text' : responseType,
      isFresh,
    };
    for (let i = 0; i + 1 < list.length; i += 2) request.headers[list[i]] = list[i + 1];
    let reply: TransportReply;
    try {
      reply = await transport.send(request);
    } catch (cause) {
      report.error(`请求失败：${reasonOf(cause)}`);
      throw new LoadError(0, `no answer from ${url}`);
    }
    if (reply.status < 200 || reply.status >= 300)
      throw new LoadError(reply.status, `status ${reply.status} from ${url}`);
    return HttpRequest.complete(reply, responseType);
  }

  private static complete(reply: TransportReply, responseType: ResponseType): unknown {
    if (reply.responseType === 'OK_DATA' || responseType !== 'json') return reply.data;
    try {
      return JSON.parse(String(reply.data));
    } catch {
      throw new LoadError(unreadable, 'the file holds no valid JSON');
    }
  }
}

function encode(body: unknown): BodyInit {
  const sendable = typeof body === 'string' || body instanceof ArrayBuffer || ArrayBuffer.isView(body);
  return sendable || body instanceof Blob ? (body as BodyInit) : JSON.stringify(body);
}
