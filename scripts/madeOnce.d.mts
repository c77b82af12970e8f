/**
 * Types the helpers that let several processes share one folder of slow results; forget() needs
 * share() to have run first.
 */
export function share(): void;
export function forget(): void;
export function madeOnce(name: string, make: (path: string) => unknown): Promise<string>;
