/*
 * Checks that the pager counts the pages of each ranking apart. Messages fill the arena's ranking
 * and touch another, then a list is scrolled and the requests sent are compared.
 */
import { expect, test, vi } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { RankKind } from '../../../data/nodes/arenas/rankKind';
import { List } from '../../../platform/kit/list';
import { ArenaRankEntryInfo, ReqGetArenaRanksMsg, ResArenaRankEntrysInfoMsg } from '../../../protocol/arena';
import { ResPowerRankInfoMsg } from '../../../protocol/rankings';
import { rankPager } from './rankLists';

test('a list goes on after its own last page, whatever was read in another', () => {
  const { tell, asked } = givenPlayer();
  const entrysInfos = Array.from({ length: 30 }, (_, i) => new ArenaRankEntryInfo({ rank: i + 1 }));
  tell(new ResArenaRankEntrysInfoMsg({ page: 1, reflashPage: 1, entrysInfos }));
  // An answer for another ranking comes between the two for the arena and must not move its page.
  tell(new ResPowerRankInfoMsg({ fromIndex: 3 }));
  tell(new ResArenaRankEntrysInfoMsg({ page: 1, reflashPage: 0 }));
  const list = new List();
  list.numItems = 30;
  // Row 21 of 30 has fewer than ten rows after it.
  vi.spyOn(list, 'firstInView', 'get').mockReturnValue(21);
  rankPager(list, () => RankKind.arena);
  for (let step = 0; step < 5; step++) list.emit('scroll', undefined);
  // Five scrolls may lead to only one request.
  expect(asked(ReqGetArenaRanksMsg)).toMatchObject([{ page: 2 }]);
});
