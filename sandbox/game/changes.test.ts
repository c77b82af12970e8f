/*
 * Checks that asking for rankings marks nobody: Ben's changes are taken once so that his marks are
 * gone, Anna asks for two rankings, and taking his again must give nothing.
 */
import { expect, test } from 'vitest';
import { RankKind } from '../../src/data/nodes/arenas/rankKind';
import { ReqRankInfoMsg } from '../../src/protocol/rankings';
import { Visitor } from '../../test/visitor';
import { takeChanges } from './changes';

test('a ranking has nobody written down anew who is only compared there', () => {
  const anna = new Visitor();
  anna.play('anna');
  const ben = new Visitor(anna.world);
  ben.play('ben');
  takeChanges(ben.player);
  for (const sortId of [RankKind.power, RankKind.godPower])
    anna.ask(new ReqRankInfoMsg({ sortId, fromIndex: 2 }));
  expect(takeChanges(ben.player)).toBeUndefined();
});
