import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { RankKind } from '../../../data/nodes/arenas/rankKind';
import { ArenaRankEntryInfo, ReqGetArenaRanksMsg, ResArenaRankEntrysInfoMsg } from '../../../protocol/arena';
import { ResPowerRankInfoMsg } from '../../../protocol/rankings';
import { askNextRankPage } from './rankLists';

test('a list goes on after its own last page, whatever was read in another', () => {
  const { tell, asked } = givenPlayer();
  const entrysInfos = Array.from({ length: 30 }, (_, i) => new ArenaRankEntryInfo({ rank: i + 1 }));
  tell(new ResArenaRankEntrysInfoMsg({ page: 1, reflashPage: 1, entrysInfos }));
  tell(new ResPowerRankInfoMsg({ fromIndex: 3 }));
  tell(new ResArenaRankEntrysInfoMsg({ page: 1, reflashPage: 0 }));
  askNextRankPage({ firstInView: 21 }, RankKind.arena);
  expect(asked(ReqGetArenaRanksMsg)).toMatchObject([{ page: 2 }]);
});
