import { chapterOf, q_expedition_stage } from '../../src/data/config/campaignTables';
import { q_main_hook_cfg } from '../../src/data/config/mainHookProto';
import { numberPairs } from '../../src/framework/utils/text';
import {
  MChapterRewardItem,
  ReqChpaterPassInfoMsg,
  ReqMChapterGetBoxRewardMsg,
  ResChpaterPassInfoMsg,
  ResMChapterGetBoxRewardMsg,
} from '../../src/protocol/chapter';
import { ChapterStagePassInfo, ScenceRoleInfo } from '../../src/protocol/roleRecords';
import { IDLE_PERIOD } from '../content/globals';
import { EXPERIENCE, GOLD, HERO_EXPERIENCE } from '../content/items';
import { STAGES, stages } from '../content/stages';
import { doneStage, waitingStage } from './campaign';
import { on } from './handlers';
import { keep } from './player';
import { recordOf } from './record';
import { give } from './wallet';

// While nobody plays, the troop earns something at its stage, and others pass by.

const idle = keep('idle', ({ created }) => ({ since: created }));

on(ReqMChapterGetBoxRewardMsg, turn => {
  const { player, send, world } = turn;
  const own = idle(player);
  const seconds = Math.min((world.now() - own.since) / 1000, q_main_hook_cfg.get(1)?.q_max_time ?? 0);
  const periods = Math.floor(seconds / IDLE_PERIOD);
  const stage = q_expedition_stage.get(waitingStage(player));
  if (!periods || !stage) return;
  own.since = world.now();
  const { q_hookGold, q_hookExp, q_hookGodExp } = stage;
  const reward = `${GOLD},${q_hookGold * periods};${EXPERIENCE},${q_hookExp * periods};${HERO_EXPERIENCE},${q_hookGodExp * periods}`;
  give(turn, reward);
  const rewardList = numberPairs(reward).map(([nItemId, nNum]) => new MChapterRewardItem({ nItemId, nNum }));
  send(new ResMChapterGetBoxRewardMsg({ rewardList }));
});

/** Neighbours have come as far as their level says. */
on(ReqChpaterPassInfoMsg, ({ player, send, world }, { chapterId }) => {
  const infos = world.neighbours.flatMap(neighbour => {
    const stage = stages[neighbour.level];
    if (!stage || chapterOf(stage.id) !== chapterId) return [];
    const { avatar, avatarFrame } = recordOf(neighbour);
    const { id: roleId, name: roleName } = neighbour;
    const roleInfo = new ScenceRoleInfo({ roleId, roleName, avatarMId: avatar, avatarFMId: avatarFrame });
    return [new ChapterStagePassInfo({ stageMId: stage.id, roleInfo })];
  });
  const progress = Math.round((100 * (doneStage(player) % 100)) / STAGES);
  send(new ResChpaterPassInfoMsg({ infos, progress }));
});
