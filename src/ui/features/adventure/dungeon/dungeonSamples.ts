/*
 * Leads a player to the dungeon's screens, so that each can be looked at as a sample. The helpers
 * build on one another, from the entrance to the choice of a troop or to a floor, and from there
 * to an event or a boss; the entries add the last taps. Samples may share a player, so a floor he
 * already walks on is used again, and otherwise the way starts anew from the entrance.
 */
import type { Samples, Sitter } from '../../../../../test/screens/sample';
import { DgaEventType } from '../../../../data/config/adventure/dgaProtoMgr';
import { dgaScene } from '../../../../fight/explore/dungeon/dgaSceneMsg';
import { PageUIType } from '../../../../framework/pageUIType';
import { services } from '../../../../framework/services';
import { openPage } from '../../../framework/openPage';
import { AdvFightCtrl } from '../advFightCtrl';
import { DgaFightCtrl } from './dgaFightCtrl';
import { dungeon } from './dgaUtils';

async function door(player: Sitter) {
  // Both controllers are closed before the page opens, so that a fight from an earlier sample
  // doesn't stay in the way.
  AdvFightCtrl.Instace.close();
  DgaFightCtrl.Instace.close();
  openPage(PageUIType.adventureMain);
  await player.see('Floor 1');
  await player.wait(300);
  await player.tap('Deep dungeon');
}

async function chooseTroop(player: Sitter) {
  await door(player);
  await player.tap('slot0');
  for (const god of ['god3', 'god4']) await player.tap(god);
}

async function floor(player: Sitter) {
  // Keeps the floor as it is, with the bosses who have fallen so far; a sample can't count on a
  // fresh one.
  if (DgaFightCtrl.isActive && dgaScene()?.canWalk) return;
  await door(player);
  // Once the troop has been settled, the entrance leads down by itself; before that, Enter has to
  // be tapped.
  if (!services.data.DgaData.dgaInfo?.troopEdit) await player.tap('Enter');
  await player.until(() => dgaScene()?.canWalk, 'the god');
}

/**
 * Gives back a sample that goes to the floor and then taps this button, for screens that are one
 * tap away.
 */
const onFloor = (button: string) => async (player: Sitter) => {
  await floor(player);
  await player.tap(button);
};

/** Bosses fall until one leaves such an event. */
async function touch(player: Sitter, type: number) {
  // Searched anew at each call, since the events change with each boss who falls.
  const find = () =>
    dungeon().dgaEvents.find(({ events }) => events.some(({ eventType }) => eventType === type));
  await floor(player);
  // An event of this type that is already there ends the loop at once, and no boss falls for it.
  while (!find()) {
    await player.press("The dungeon's next boss falls");
    await player.wait(300);
  }
  const boss = find()!;
  // The controller is told directly, so the god needn't walk to the event's place.
  DgaFightCtrl.Instace.triggerDgaEvent(boss, boss.events.find(({ eventType }) => eventType === type)!);
}

async function meetBoss(player: Sitter) {
  await floor(player);
  // Takes the first boss who still stands, so the floor must have at least one left.
  DgaFightCtrl.Instace.triBossEvent(dungeon().standingBosses[0]);
}

export const dungeonSamples: Samples = {
  "choosing the dungeon's troop": chooseTroop,
  async "the dungeon's troop"(player) {
    await chooseTroop(player);
    await player.tap('OK');
  },
  'a floor of the dungeon': floor,
  'a boss of the dungeon': meetBoss,
  'the fighting hero': onFloor('godCard'),
  "the dungeon's heroes": onFloor('Heroes'),
  'a draught': onFloor('item_0'),
  'a scroll': onFloor('item_1'),
  'the empty shop of the dungeon': onFloor('Shop'),
  'a merchant'(player) {
    player.allow('goods0/Name', 'long names of goods are made smaller as a whole');
    return touch(player, DgaEventType.shop);
  },
  async 'a riddle'(player) {
    await touch(player, DgaEventType.quiz);
  },
  async 'stone, scissors, paper'(player) {
    await touch(player, DgaEventType.mora);
    // A stake is chosen so that the sample shows its mark; no hand is played, and the game stays
    // open.
    await player.tap('bet1');
  },
  bounties: onFloor('Bounties'),
  'what a boss leaves': floor,
  'an item of the dungeon': player => touch(player, DgaEventType.item),
  async 'a fight in the dungeon'(player) {
    await meetBoss(player);
    await player.tap('Fight');
    await player.wait(1000);
    await player.tap('Fight');
    await player.until(() => dgaScene()?.isFighting(), 'the fight');
    await player.wait(2000);
  },
};
