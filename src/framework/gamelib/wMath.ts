import { clock } from '../../platform/clock';
import { random } from '../random';

/** Number functions of the fights. */
export class WMath {
  /** Clamps b into [a, c]. */
  static limitNumber(a: number, b: number, c: number) {
    return Math.max(a, Math.min(b, c));
  }

  /** Whether a value lies between two others, which count only where their end is closed. */
  static isNumberBetween(value: number, low: number, high: number, closedLow = false, closedHigh = false) {
    return (low < value || (closedLow && low === value)) && (value < high || (closedHigh && value === high));
  }

  static sliceNumberf3(value: number) {
    return Math.floor(value * 1000) / 1000;
  }

  static sliceNumberf2(value: number) {
    return Math.floor(value * 100) / 100;
  }

  static sliceNumberf1(value: number) {
    return Math.floor(value * 10) / 10;
  }

  /** A whole number from low to high. Each end comes up half as often as a number between them. */
  static randomInt(low: number, high: number) {
    return Math.round(WMath.randomNumber(low, high));
  }

  static randomNumber(low: number, high: number) {
    return low + random() * (high - low);
  }

  /** The device's clock in whole seconds. */
  static getTimestampSecond() {
    return Math.round(clock.wallTime() / 1000);
  }

  /** The device's clock in milliseconds. */
  static getTimestamp() {
    return Math.round(clock.wallTime());
  }
}
