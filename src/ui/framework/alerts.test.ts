/*
 * Checks when two dialog openings count as the same question. Functions are made anew for each
 * opening, so only the other values may decide.
 */
import { expect, test } from 'vitest';
import { services } from '../../framework/services';
import { BatchTips3Param, BatchTips4Param, batchHandleTips03, batchHandleTips04 } from './alerts';
import { DialogWindowVO } from './dialogVo';

test('a purchase that is offered again is known, and not taken for another of the same count', () => {
  let opened!: DialogWindowVO;
  // Catches the opening in place of showing it, and keeps a copy to compare later.
  services.sendUIMsg = (...[_, vo]) => {
    opened = (vo as DialogWindowVO).copy();
  };
  const exchange = (gem: string) => {
    const subDesc = (count: number) => `${count} ${gem}`;
    // Both exchanges have the same maximum and no name; only the text for a count of 1, "1 ruby"
    // or "1 opal", tells them apart.
    batchHandleTips03(() => ({ ...new BatchTips3Param(), max: 1, subDesc, sureCb: () => {} }));
    return opened;
  };
  const sale = (name: string) => {
    batchHandleTips04(() => ({ ...new BatchTips4Param(), max: 1, name, sureCb: () => {} }));
    return opened;
  };
  for (const offer of [exchange, sale])
    expect([offer('ruby').isLike(offer('ruby')), offer('ruby').isLike(offer('opal'))]).toEqual([true, false]);
});

test('a question is known again, though the record that it is opened with has been made anew, with its parts', () => {
  class Wish {
    readonly button = { title: 'Yes' };
    constructor(
      readonly piece: number,
      readonly then = () => {},
    ) {}
  }
  // The first two differ only in object identity and in their callbacks, the third in `piece`.
  const [first, again, other] = [1, 1, 2].map(piece =>
    Object.assign(new DialogWindowVO(), { type: 1, args: [new Wish(piece, () => {})] }),
  );
  expect([first.isLike(again), first.isLike(other)]).toEqual([true, false]);
});
