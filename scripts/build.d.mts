/**
 * Types the builders in `build.mjs`; without `outDir` they write below `dist`.
 */
export function buildClient(outDir?: string, base?: string): Promise<{ startBytes: number }>;
export function buildSandbox(outDir?: string): Promise<void>;
export function buildGallery(outDir?: string): Promise<void>;
