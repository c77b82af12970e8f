export function buildClient(outDir?: string): Promise<{ startBytes: number }>;
export function buildSandbox(outDir?: string): Promise<void>;
