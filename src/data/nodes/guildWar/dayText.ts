/** "2024-3-5", by the device's calendar. */
export function toDateStr(seconds: number): string {
  const date = new Date(seconds * 1000);
  return `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()}`;
}

/** When that day begins, in seconds. */
export function parseDateStr(text: string): number {
  const [year, month, day] = text.split('-').map(Number);
  return new Date(year, month - 1, day).getTime() / 1000;
}
