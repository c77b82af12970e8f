import { transport } from '../src/platform/resources/httpRequest';

type File = Uint8Array | undefined;

/** The longest are asked for at each login. */
const texts = new WeakMap<Uint8Array, string>();

/** Lets the client load its files from memory. What isn't there is missing. */
export function serveFiles(fileAt: (url: string) => File | Promise<File>): void {
  transport.send = async ({ url, responseType }) => {
    const file = await fileAt(url);
    if (!file) return { status: 404, data: undefined };
    return { status: 200, data: responseType === 'text' ? textOf(file) : file.slice().buffer };
  };
}

function textOf(file: Uint8Array): string {
  const text = texts.get(file) ?? new TextDecoder().decode(file);
  texts.set(file, text);
  return text;
}
