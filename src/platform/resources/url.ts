/** How an address becomes the place from which its file is fetched. */
export const ResourceURL = {
  /** The resource server, ending in "/"; empty for addresses beside the page. */
  basePath: '',
  /** Stands for a leading "~". */
  rootPath: '',
  /** Rewrites relative addresses first; the version manifest puts itself here. */
  customFormat: undefined as ((path: string) => string) | undefined,
  /** Whether the server has a file, as the version manifest says; nothing without one. */
  isListed: undefined as ((path: string) => boolean | undefined) | undefined,

  formatURL(address: string): string {
    if (!address || isAbsolute(address)) return address;
    const path = ResourceURL.customFormat?.(address) ?? address;
    if (isAbsolute(path) || path.startsWith('/')) return path;
    if (path.startsWith('.')) return resolve(ResourceURL.basePath, path);
    if (path.startsWith('~')) return ResourceURL.rootPath + path.slice(1);
    return ResourceURL.basePath + path;
  },

  /** Where a device keeps other files than others do. Here all of them have the same. */
  getAdptedFilePath(path: string): string {
    return path;
  },
};

const isAbsolute = (address: string) => address.indexOf(':') > 0;

function resolve(base: string, path: string): string {
  const folders = base.replace(/\/$/, '').split('/');
  for (const step of path.split('/')) {
    if (step === '.') continue;
    if (step === '..') folders.pop();
    else folders.push(step);
  }
  return folders.join('/').replace(/^\//, base.startsWith('/') ? '/' : '');
}
