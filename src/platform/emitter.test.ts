/*
 * Checks who hears an event when bindings change, either between two events or while one is being
 * told. Handlers write to an array or count on their owner, so both the order and the number of
 * calls show. Each test has its own emitter, and no binding reaches the next test.
 */
import { expect, test, vi } from 'vitest';
import { Emitter } from './emitter';

test('handlers may leave and come while an event is told, and a broken one stops nobody', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const emitter = new Emitter<{ tap: number }>();
  const heard: string[] = [];
  const removed = () => heard.push('removed');
  const leaving = () => {
    heard.push('leaving');
    emitter.off('tap', leaving);
    emitter.off('tap', removed);
    emitter.on('tap', () => heard.push('late'));
  };
  emitter.on('tap', leaving);
  emitter.on('tap', removed);
  emitter.on('tap', () => {
    throw new Error('broken');
  });
  emitter.once('tap', n => heard.push(`once ${n}`));
  emitter.on('tap', n => heard.push(`always ${n}`));

  emitter.emit('tap', 1);
  // `splice(0)` also empties the array, so the check below sees the second event alone.
  expect(heard.splice(0)).toEqual(['leaving', 'once 1', 'always 1']);
  emitter.emit('tap', 2);
  expect(heard).toEqual(['always 2', 'late']);
});

test('the same handler is bound once for each owner, and leaves with it', () => {
  const emitter = new Emitter<{ tap: undefined }>();
  const [first, second] = [{ taps: 0 }, { taps: 0 }];
  function count(this: { taps: number }) {
    this.taps++;
  }
  // Binding `first` again replaces its earlier binding, so the first event counts 1 for it and not
  // 2.
  for (const owner of [first, first, second]) emitter.on('tap', count, owner);
  emitter.emit('tap', undefined);
  emitter.offOwner(first);
  emitter.emit('tap', undefined);
  expect([first.taps, second.taps]).toEqual([1, 2]);
});

test('a handler that is bound once has its owner too, and can leave before', () => {
  const emitter = new Emitter<{ tap: undefined }>();
  const owner = { taps: 0 };
  function count(this: typeof owner) {
    this.taps++;
  }
  emitter.once('tap', count, owner);
  emitter.once('tap', count, owner);
  emitter.emit('tap', undefined);
  emitter.emit('tap', undefined);
  expect(owner.taps).toBe(1);
  emitter.once('tap', count, owner);
  // Handler and owner must both match: without the owner this would remove nothing.
  emitter.off('tap', count, owner);
  expect(emitter.has('tap')).toBe(false);
});
