import { ownClock } from './calendar';
/** The birth date that an identity number holds: "1990-12-31". The empty text for any other number. */
export function GetBirthDate(identityNumber: string): string {
  const found = /^\d{6}(\d{4})(\d\d)(\d\d)\d{3}[\dXx]$/.exec(identityNumber);
  if (found) return found.slice(1).join('-');
  // Numbers of 15 digits are older than the year 2000.
  const old = /^\d{6}(\d\d)(\d\d)(\d\d)\d{3}$/.exec(identityNumber);
  return old ? `19${old.slice(1).join('-')}` : '';
}

/** Whole years from a birth date until today; 0 without a date. */
export function GetAge(birthDate: string, today = new Date()): number {
  const [year, month, day] = birthDate.split('-').map(Number);
  if (!day) return 0;
  const now = ownClock(today.getTime());
  const hadBirthday = now.month > month || (now.month === month && now.day >= day);
  return now.year - year - (hadBirthday ? 0 : 1);
}
