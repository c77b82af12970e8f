import { transport } from '../src/platform/resources/httpRequest';

type File = Uint8Array | undefined;

/** Lets the client load its files from memory. What isn't there is missing. */
export function serveFiles(fileAt: (url: string) => File | Promise<File>): void {
  transport.send = async ({ url, responseType }) => {
    const file = await fileAt(url);
    if (!file) return { status: 404, data: undefined };
    const data = responseType === 'text' ? new TextDecoder().decode(file) : file.slice().buffer;
    return { status: 200, data };
  };
}
