/*
 * Answers the messages that list, enter, end and walk through chapters of the adventure, and keeps
 * the story lines that were seen. A player has one journey at a time, and chapter 0 means that he
 * has none. Entering begins a journey or resumes the running one; ending swaps it for an empty
 * one. The records of the chapters, with their rate and boxes, lie outside the journey and outlast
 * it.
 */
import { AdvProtoMgr, getEventKey, getSceneId } from '../../../src/data/config/adventure/advProtoMgr';
import { q_adventure, q_advmain, q_advscene, ThingType } from '../../../src/data/config/adventure/advTables';
import { q_advstory } from '../../../src/data/config/guideTables';
import { ExInfo } from '../../../src/data/nodes/adventure/adventureNode';
import { TroopIndex } from '../../../src/data/troops/troopIndex';
import * as wire from '../../../src/protocol/godAdventure';
import { doneStage } from '../campaign';
import { on, onReport } from '../handlers';
import { camp, lent, MAIN_TROOP } from '../heroes';
import type { Player } from '../player';
import { refuse } from '../refuse';
import { forVeteran } from '../veteran';
import { abilities, adventure, asElves, exInfo, journeyOf, newJourney, recordOf } from './journey';

const tables = AdvProtoMgr.Instance;

/**
 * Needs a finished campaign stage and enough progress in the chapter before. A chapter without a
 * record counts as rate 0, so chapter 1 opens if its row asks for no more than that.
 */
function isOpen(player: Player, chapter: number): boolean {
  const row = q_advmain.find(chapter);
  const before = adventure(player).chapters[chapter - 1]?.rate ?? 0;
  return !!row && doneStage(player) >= row.q_needStageId && before >= row.q_needRate;
}

/**
 * Boxes opened on earlier journeys count as collected from the start and so can't be looted twice,
 * while troops stand there again. The lent heroes belong to the old journey and go with it.
 */
function begin(player: Player, chapter: number) {
  adventure(player).journey = newJourney(chapter, adventure(player).chapters[chapter]?.boxes);
  lent(player).heroes = [];
}

on(wire.ReqGodAdventurePanelMsg, ({ player, send }) => {
  const open = q_advmain.keys().filter(chapter => isOpen(player, chapter));
  const panelList = open.map(chapterId => {
    const { rate, boxes } = recordOf(player, chapterId);
    return new wire.GodAdventurePanel({ chapterId, doneRate: rate, boxList: boxes });
  });
  send(new wire.ResGodAdventurePanelMsg({ nowChapterId: journeyOf(player).chapter, panelList }));
});

on(wire.ReqGodAdventureChapterMsg, ({ player, send }, { chapterId }) => {
  const boxes = adventure(player).chapters[chapterId]?.boxes ?? [];
  // Every recorded box that isn't small counts as big: of 5 boxes with 3 small ones, 2 are big.
  const smallBoxNum = boxes.filter(
    key => tables.thingOf(q_adventure.find(key))?.q_type === ThingType.smallBox,
  ).length;
  send(new wire.ResGodAdventureChapterMsg({ chapterId, smallBoxNum, bigBoxNum: boxes.length - smallBoxNum }));
});

on(wire.ReqGodAdventureEnterChapterMsg, (turn, { chapterId }) => {
  const { player, send } = turn;
  const { chapter } = journeyOf(player);
  // Another chapter can't be entered until the running one is ended.
  if (!isOpen(player, chapterId) || (chapter && chapter !== chapterId)) return refuse(turn);
  if (!chapter) {
    begin(player, chapterId);
    send(new wire.ResGodAdventureNowChapterMsg({ nowChapterId: chapterId }));
  }
  // Has to be read after begin, which puts a new object in the place of the old journey.
  const journey = journeyOf(player);
  send(
    new wire.ResGodAdventureEnterChapterMsg({
      nowScene: journey.scene,
      collectList: journey.collected,
      buffIdList: journey.souls,
      abilitys: abilities(journey.wounds),
      temporaryGods: asElves(player, lent(player).heroes),
      doneStorys: journey.lines.map(line => new wire.GodAdventureStory(line)),
      enterScenes: journey.entered,
      intoScenes: journey.entered,
      exInfo: Object.entries(journey.items).map(([kind, count]) => exInfo(Number(kind), count)),
    }),
  );
});

on(wire.ReqGodAdventureEndChapterMsg, ({ player, send }, { chapterId }) => {
  // An id other than that of the running chapter ends nothing, but the reply still tells which
  // chapter is current.
  if (journeyOf(player).chapter === chapterId) begin(player, 0);
  send(new wire.ResGodAdventureNowChapterMsg({ nowChapterId: journeyOf(player).chapter }));
});

// All is kept as it happens.
onReport(wire.ReqGodAdventureLeaveChapterMsg);

on(wire.ReqGodAdventureEnterSceneMsg, ({ player, send }, { sceneId }) => {
  const journey = journeyOf(player);
  // The message numbers scenes within the chapter, while the table wants the key made of both. An
  // unknown scene gets no reply.
  if (!q_advscene.find(getSceneId(journey.chapter, sceneId))) return;
  // Things are looked up in this scene alone, so it must be set before any of them can be used.
  journey.scene = sceneId;
  if (!journey.entered.includes(sceneId)) journey.entered.push(sceneId);
  send(new wire.ResGodAdventureExInfoChangeMsg({ exInfo: [exInfo(ExInfo.sceneEntered, sceneId)] }));
});

on(wire.ReqGodAdventureSaveStoryGroupMsg, ({ player, world, send }, { storyIds }) => {
  const { lines } = journeyOf(player);
  const time = BigInt(Math.floor(world.now() / 1000));
  // Lines kept before are left out and hold on to their first time; the reply names just the new
  // ones.
  const news = storyIds
    .filter(id => q_advstory.find(id) && !lines.some(line => line.id === id))
    .map(id => ({ id, time }));
  lines.push(...news);
  send(
    new wire.ResGodAdventureSaveStoryGroupMsg({
      doneStorys: news.map(line => new wire.GodAdventureStory(line)),
    }),
  );
});

// He has peeped into the second chapter, and opened its first box.
forVeteran(({ player }) => {
  // A copy, so that later changes to one troop don't reach the other.
  camp(player).troops[TroopIndex.adventure] = [...camp(player).troops[MAIN_TROOP]];
  adventure(player).chapters[2] = { rate: 1100, boxes: [getEventKey(getSceneId(2, 1), 1)] };
});
