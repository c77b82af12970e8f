/*
 * Animates numbers in text fields in two ways: digit by digit on a clock loop, or smoothly with a
 * tween. Either way a new call on the same field ends the earlier run of its own kind first.
 */
import { clock } from '../../../platform/clock';
import type { TextField } from '../../../platform/text/textField';
import { stopTweens, tween } from '../../../platform/tween';

const digitTime = 80;

/** Counts a number up digit by digit, from the last one to the first. */
export function changeTxtValueEffect(field: TextField, value: number, onDone?: () => void): void {
  // Each character must be a digit, so the value has to be a whole number that is not negative.
  const target = [...String(value)].map(Number);
  const digits = target.map(() => 0);
  let turning = 0;
  field.text = digits.join('');
  clock.clearAll(field);
  clock.loop(digitTime, field, () => {
    turning++;
    // Each tick lets one more digit turn, from the right. For 305 the field shows 000, 001, 002,
    // 103, 204, 305.
    for (let i = Math.max(digits.length - turning, 0); i < digits.length; i++) {
      if (digits[i] < target[i]) digits[i]++;
    }
    field.text = digits.join('');
    if (!field.disposed && digits.some((digit, i) => digit !== target[i])) return;
    clock.clearAll(field);
    // A disposed field ends the loop but does not report completion.
    if (!field.disposed) onDone?.();
  });
}

/**
 * Keeping the counter for each field lets a later call find and stop the tween still running on
 * it.
 */
const counters = new WeakMap<TextField, { value: number }>();

/** Counts from one number to another. */
export function playNumberAnimation(from: number, to: number, field: TextField, duration = 2000): void {
  if (field.disposed) return;
  const end = Math.round(to);
  const counter = counters.get(field) ?? { value: 0 };
  counters.set(field, counter);
  stopTweens(counter);
  counter.value = from;
  field.text = String(from);
  tween(counter, { value: end }, duration, {
    update: () => {
      // Rounding up shows 4 for a counter at 3.2, and the cap keeps the text from passing the end.
      field.text = String(Math.min(Math.ceil(counter.value), end));
    },
  });
}
