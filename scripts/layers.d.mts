/**
 * Types the source checks, which return an empty array without faults.
 */
export function layerFaults(file: string, code: string): string[];
export function calendarFaults(file: string, code: string): string[];
export function earlyLoads(sources: ReadonlyMap<string, string>): string[];
