import { report } from '../../platform/report';
import { transport } from '../../platform/resources/httpRequest';
import { ResourceURL } from '../../platform/resources/url';

/** What is needed to make a view again once the memory has grown. The flag marks a view that was replaced. */
export type ViewMeta = [kind: number, offset: number, count: number, replaced: boolean];
export type Tagged<T> = T & { meta: ViewMeta };

export const ViewKind = { uint16: 4, float32: 7 } as const;

/** Pages that are added whenever the module has asked for more, so that it doesn't ask again soon. */
const SPARE_PAGES = 63;

type Imports = Record<string, Record<string, (...args: number[]) => void>>;
type Instantiated = { instance: { exports: Record<string, unknown> } };

/** A running module and the views over its memory. */
export class WasmModule {
  readonly exports: Record<string, unknown>;
  readonly memory: WebAssembly.Memory;
  /** Called after the memory has grown and all views were made anew. */
  onMemoryGrow: (() => void) | null = null;

  HEAP8!: Int8Array;
  HEAPU8!: Uint8Array;
  HEAP16!: Int16Array;
  HEAPU16!: Uint16Array;
  HEAP32!: Int32Array;
  HEAPU32!: Uint32Array;
  HEAPF32!: Float32Array;

  constructor(readonly ctx: Instantiated) {
    this.exports = ctx.instance.exports;
    this.memory = this.exports.memory as WebAssembly.Memory;
    this.updateMemoryViews();
  }

  updateMemoryViews() {
    const { buffer } = this.memory;
    this.HEAP8 = new Int8Array(buffer);
    this.HEAPU8 = new Uint8Array(buffer);
    this.HEAP16 = new Int16Array(buffer);
    this.HEAPU16 = new Uint16Array(buffer);
    this.HEAP32 = new Int32Array(buffer);
    this.HEAPU32 = new Uint32Array(buffer);
    this.HEAPF32 = new Float32Array(buffer);
    report.info(`wasm memory: ${Math.round(buffer.byteLength / 2 ** 20)}MB`);
  }

  /** The same numbers, also when the memory has grown since the view was handed out. */
  current<T extends Uint16Array | Float32Array>(view: Tagged<T>): Tagged<T> {
    if (view.buffer === this.memory.buffer) return view;
    view.meta[3] = true;
    const [kind, offset, count] = view.meta;
    return this.view(kind, offset, count) as Tagged<T>;
  }

  view(kind: number, offset: number, count: number): Tagged<Uint16Array | Float32Array> {
    const Kind = kind === ViewKind.uint16 ? Uint16Array : Float32Array;
    return Object.assign(new Kind(this.memory.buffer, offset, count), {
      meta: [kind, offset, count, false] as ViewMeta,
    });
  }

  /** Writes each character as a byte, and a 0 behind them. */
  writeAscii(address: number, text: string) {
    for (let i = 0; i < text.length; i++) this.HEAPU8[address + i] = text.charCodeAt(i);
    this.HEAPU8[address + text.length] = 0;
  }

  readAscii(address: number, length: number): string {
    return String.fromCharCode(...this.HEAPU8.subarray(address, address + length));
  }

  /** The module has asked for more memory and got it. */
  grown() {
    this.memory.grow(SPARE_PAGES);
    this.updateMemoryViews();
    this.onMemoryGrow?.();
  }
}

interface Runtime {
  /** Some runtimes take the path of a file of their own package, and read it themselves. */
  readsFiles: boolean;
  instantiate(source: string | BufferSource, imports: Imports): Promise<Instantiated>;
}

let runtime: Runtime | null | undefined;

function runtimeOfPage(): Runtime | null {
  const page = globalThis as {
    WXWebAssembly?: Omit<Runtime, 'readsFiles'>;
    WebAssembly?: typeof WebAssembly;
  };
  if (page.WXWebAssembly) {
    const { WXWebAssembly } = page;
    return { readsFiles: true, instantiate: (source, imports) => WXWebAssembly.instantiate(source, imports) };
  }
  if (!page.WebAssembly) {
    report.error('WebAssembly invalid');
    return null;
  }
  const { instantiate } = page.WebAssembly;
  return {
    readsFiles: false,
    instantiate: (source, imports) => instantiate(source as BufferSource, imports) as Promise<Instantiated>,
  };
}

/**
 * Fetches a module and starts it. What runs in the client comes from the client's own resource server: an
 * address elsewhere is refused.
 */
export async function loadWasm(
  url: string,
  onReady: (module: WasmModule) => void,
  onError: (message: string) => void,
) {
  runtime = runtime === undefined ? runtimeOfPage() : runtime;
  if (!runtime) {
    onError('WebAssembly invalid');
    return;
  }
  const address = url && ResourceURL.formatURL(url);
  if (!address || isForeign(address)) {
    onError('wasm file url invalid');
    return;
  }
  let module: WasmModule | undefined;
  const imports: Imports = {
    wasi_snapshot_preview1: { proc_exit: () => {} },
    env: { emscripten_notify_memory_growth: () => module?.grown() },
  };
  try {
    const source = runtime.readsFiles ? url : await fetchModule(address);
    module = new WasmModule(await runtime.instantiate(source, imports));
    (module.exports._initialize as (() => void) | undefined)?.();
  } catch (cause) {
    onError(cause instanceof Error ? cause.message : String(cause));
    return;
  }
  onReady(module);
}

const isForeign = (address: string) =>
  (address.indexOf(':') > 0 || /^[\\/]{2}/.test(address)) &&
  !(ResourceURL.basePath && address.startsWith(ResourceURL.basePath));

async function fetchModule(url: string): Promise<ArrayBuffer> {
  const reply = await transport
    .send({ url, method: 'get', headers: {}, body: undefined, responseType: 'arraybuffer' })
    .catch(() => {
      throw new Error('request wasm file error');
    });
  if (![200, 204, 0].includes(reply.status)) throw new Error(`incorrect status: ${reply.status}`);
  return reply.data as ArrayBuffer;
}
