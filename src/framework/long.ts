/** How battle records and stored texts write a 64-bit integer: its halves, each as a signed 32-bit number. */
export interface LongParts {
  low: number;
  high: number;
  unsigned?: boolean;
}

/** The forms in which a 64-bit integer comes: a bigint from the wire, the others from tables and stored texts. */
export type LongLike = bigint | number | string | LongParts | null | undefined;

/** The 64-bit integer of a value. What is missing or no number gives 0, a fraction is cut off. */
export function toLong(value: LongLike): bigint {
  if (typeof value === 'bigint') return value;
  if (typeof value === 'number') return Number.isFinite(value) ? BigInt(Math.trunc(value)) : 0n;
  if (typeof value === 'string') return /^\s*-?\d+\s*$/.test(value) ? BigInt(value) : 0n;
  if (!value || !Number.isFinite(value.high) || !Number.isFinite(value.low)) return 0n;
  const bits = (BigInt(value.high | 0) << 32n) | BigInt(value.low >>> 0);
  return value.unsigned ? BigInt.asUintN(64, bits) : BigInt.asIntN(64, bits);
}

/** Whether two values are the same 64-bit integer, however each is written. */
export function sameLong(a: LongLike, b: LongLike) {
  return toLong(a) === toLong(b);
}

export function toLongParts(value: bigint): LongParts {
  return {
    low: Number(BigInt.asIntN(32, value)),
    high: Number(BigInt.asIntN(32, value >> 32n)),
    unsigned: value >= 2n ** 63n,
  };
}

/** The JSON text of a value that may hold 64-bit integers. They are written in halves, as `toLong` reads them. */
export function longJson(value: unknown) {
  return JSON.stringify(value, (_key, part) => (typeof part === 'bigint' ? toLongParts(part) : part));
}

/** Whether two plain values are equal when a number, a 64-bit integer and their decimal text count as one. */
export function sameValue(a: unknown, b: unknown) {
  return a === b || (isScalar(a) && isScalar(b) && String(a) === String(b));
}

function isScalar(value: unknown) {
  return typeof value === 'number' || typeof value === 'string' || typeof value === 'bigint';
}
