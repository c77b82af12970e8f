/*
 * Answers what the chapter map asks and lets a strong player pass several stages at once. The map
 * part places neighbours by their level and the player by his campaign, and tells shares of both.
 * The sweep works out which stages are open, wins them one after another through bossFight, and
 * pays the joined reward at the end. The list a client sees and the sweep itself both come from
 * sweepable, so they follow the same rule.
 */
import { chapterOf } from '../../src/data/config/campaignTables';
import { CopyAllProtoManager } from '../../src/data/config/copyAllProtoManager';
import { q_expedition_mon_build } from '../../src/data/config/monsterTables';
import {
  ReqChpaterPassInfoMsg,
  ResChapterPassSvrProportionMsg,
  ResChpaterPassInfoMsg,
} from '../../src/protocol/chapter';
import {
  ReqExpedOneKeyListMsg,
  ReqExpedOneKeyPassMsg,
  ResExpedHookChangeMsg,
  ResExpedOneKeyListMsg,
  ResExpedOneKeyPassMsg,
  ResExpedStageIdChangeMsg,
} from '../../src/protocol/expedition';
import { ChapterStagePassInfo, ScenceRoleInfo } from '../../src/protocol/roleRecords';
import { PushWorldLvMsg } from '../../src/protocol/worldBoss';
import { stages as allStages } from '../content/stages';
import { zoneId } from '../content/zones';
import { playerButton } from './buttons';
import { bossFight, doneStage, stages } from './campaign';
import { countFights } from './fights';
import { on, onEnter } from './handlers';
import { troopPower } from './heroes';
import { keep, type Player } from './player';
import { recordOf } from './record';
import { give, valueItems } from './wallet';
import type { World } from './world';

// Who stands where on the map, and passing several stages at once.

/** Shares are told in hundredths of a per cent. */
const share = (part: number, whole: number) => (whole ? Math.round((10_000 * part) / whole) : 0);

/** Neighbours have come as far as their level says. */
const stageOf = ({ level }: Player) => allStages[Math.min(level, allStages.length - 1)].id;

on(ReqChpaterPassInfoMsg, ({ player, send, world }, { chapterId }) => {
  const { neighbours } = world;
  const infos = neighbours
    .filter(neighbour => chapterOf(stageOf(neighbour)) === chapterId)
    .map(neighbour => {
      const { avatar, avatarFrame } = recordOf(neighbour);
      const { id: roleId, name: roleName } = neighbour;
      const roleInfo = new ScenceRoleInfo({ roleId, roleName, avatarMId: avatar, avatarFMId: avatarFrame });
      return new ChapterStagePassInfo({ stageMId: stageOf(neighbour), roleInfo });
    });
  const { next, done } = stages(player);
  // Progress is about the chapter where the player stands, whichever one was asked for. After the
  // last boss next is -1, so the larger of the two falls back on the last stage won. Three of ten
  // stages done give 3000.
  const own = allStages.filter(({ id }) => chapterOf(id) === chapterOf(Math.max(next, done)));
  // Only neighbours in a later chapter count as having passed; one who is still in this chapter
  // does not.
  const passed = neighbours.filter(neighbour => chapterOf(stageOf(neighbour)) > chapterId);
  send(
    new ResChpaterPassInfoMsg({
      infos,
      progress: share(own.filter(({ id }) => id <= done).length, own.length),
    }),
    new ResChapterPassSvrProportionMsg({
      chapterIdx: chapterId,
      proportion: share(passed.length, neighbours.length),
    }),
  );
});

/**
 * Without neighbours the sum 0 is divided by 1, which gives level 0 instead of NaN.
 */
const worldLevel = ({ neighbours }: World) =>
  Math.round(neighbours.reduce((sum, { level }) => sum + level, 0) / (neighbours.length || 1));

onEnter(({ send, world }) => send(new PushWorldLvMsg({ worldLv: worldLevel(world) })));

// the sweep

/** A troop that is so many times as strong as a stage's needs no fight. */
const SUPERIORITY = 2;
const LONGEST_SWEEP = 5;
/** Stages that the player may sweep whatever his strength. */
const favour = keep('sweeps', () => ({ stages: 0 }));

/** As the player sees it, of the first troop of "group,level,factor;...". */
function enemyPower(enemies = ''): number {
  const { monsters } = CopyAllProtoManager.Instance.getEnemys(enemies.split(';')[0]);
  return monsters.reduce((sum, monster) => sum + (monster?.fightPower ?? 0), 0);
}

/**
 * Takes the next stages in order and stops at the first that is too hard, since none may be
 * skipped. With a favour of 3, an easy fourth stage and a hard fifth, four are open.
 */
function sweepable(player: Player): number[] {
  const ahead = allStages
    .map(({ id }) => id)
    .filter(id => id > doneStage(player))
    .slice(0, LONGEST_SWEEP);
  const isEasy = (id: number) =>
    troopPower(player) >= SUPERIORITY * enemyPower(q_expedition_mon_build.get(id)?.q_mon_info);
  const tooHard = ahead.findIndex((id, i) => i >= favour(player).stages && !isEasy(id));
  return tooHard < 0 ? ahead : ahead.slice(0, tooHard);
}

on(ReqExpedOneKeyListMsg, ({ player, send }) =>
  send(new ResExpedOneKeyListMsg({ stageIds: sweepable(player) })),
);

on(ReqExpedOneKeyPassMsg, turn => {
  // Worked out again here, not taken from the client, and before the wins below move doneStage.
  const stageIds = sweepable(turn.player);
  // Each win raises the count that the next fight's spoils are reckoned from: after 10 wins the
  // gold is 8000, then 8450. The empty send holds back the messages for single stages; the final
  // state is told once below.
  const reward = stageIds.map(id => bossFight({ ...turn, send() {} }, id).win()).join(';');
  // The favour is used up by one sweep, however many stages it opened.
  favour(turn.player).stages = 0;
  countFights(turn, zoneId('copyExped'), stageIds.length);
  turn.send(new ResExpedOneKeyPassMsg({ stageIds, items: valueItems(reward) }));
  // An empty sweep is still answered, but there is no new stage to tell and nothing to give.
  if (!stageIds.length) return;
  const { next, waiting, done } = stages(turn.player);
  turn.send(
    new ResExpedStageIdChangeMsg({ nStageId: next, doneStageId: done }),
    new ResExpedHookChangeMsg({ nStageId: waiting }),
  );
  // Until here win() has only returned the rewards as text; this pays them all together.
  give(turn, reward, { shownBy: ResExpedOneKeyPassMsg });
});

playerButton('Give', 'A sweep of three stages', ({ player, send }) => {
  // Sets the number and does not add to it, so pressing twice still favours three stages. A strong
  // troop may be offered up to five.
  favour(player).stages = 3;
  send(new ResExpedOneKeyListMsg({ stageIds: sweepable(player) }));
});
