/*
 * Scripted ways to bring the running game to each adventure screen, keyed by a readable name. Most
 * build on a chain of helpers: chapter opens the page, explore enters the first chapter and waits
 * for the scene, and touch or tapInScene then triggers one event or taps one button. Others open a
 * dialog directly with rows from the config tables or with state written into the shared services.
 * Since that state outlives a sample, the helpers and some samples reset what an earlier one may
 * have left. Taps go by visible text, so a changed label breaks them.
 */
import { after, type Samples, type Sitter } from '../../../../test/screens/sample';
import { AdvProtoMgr } from '../../../data/config/adventure/advProtoMgr';
import { q_adventure } from '../../../data/config/adventure/advTables';
import { q_dungeon_buff } from '../../../data/config/adventure/dgaProtoMgr';
import { getCanFightTroop } from '../../../data/troops/fightingGods';
import { TroopIndex } from '../../../data/troops/troopIndex';
import { advScene } from '../../../fight/explore/adventure/advSceneMsg';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { DungeonTriggerEvent, ResDungeonInfoMsg } from '../../../protocol/dungeon';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { AdvFightCtrl } from './advFightCtrl';
import { AdvUtils } from './advUtils';
import { dungeonSamples } from './dungeon/dungeonSamples';
import { SOULS_LOOK, SoulView } from './souls/soulModes';

/**
 * Keys of rows in q_adventure, grouped by the place where the samples use them. They have to exist
 * in the table, as the lookups below do not check.
 */
const COURT = { bomb: 10102, soul: 10103, helper: 10104, troop: 10105 };
const YARD = { key: 10206, poison: 10205, totem: 10210 };
const DEVIL = 10304;

const tables = AdvProtoMgr.Instance;
const eventOf = (key: number) => q_adventure.find(key)!;
/**
 * The exclamation marks silence the compiler and test nothing at run time: a wrong key still comes
 * through as undefined.
 */
const thingOf = (key: number) => tables.thingOf(eventOf(key))!;
const troop = () => getCanFightTroop(TroopIndex.adventure);

async function chapter(player: Sitter, number: number) {
  // A scene left open by an earlier sample is closed before the page is opened.
  if (AdvFightCtrl.isActive) AdvFightCtrl.Instace.close();
  openPage(PageUIType.adventure);
  await player.tap(`Adventure ${number}`);
}

async function explore(player: Sitter) {
  await chapter(player, 1);
  // The button's label depends on whether an adventure is already under way, so the same helper
  // works on a first and on a repeated run.
  await player.tap(services.data.AdventureData.nowAdvId ? 'Go on' : 'Set out');
  // The scene loads in its own time. Events are triggered once the god can walk, after a short
  // pause in which an opening talk can appear and be closed.
  await player.until(() => advScene()?.canWalk, 'the god');
  await player.wait(300);
  AdvUtils.closeTalk();
}

async function touch(player: Sitter, key: number) {
  await explore(player);
  AdvFightCtrl.Instace.triggerAdvEvent(eventOf(key));
}

async function tapInScene(player: Sitter, what: string) {
  await explore(player);
  await player.tap(what);
}

function holdDungeonSouls() {
  // Takes all keys of the buff table but the first, so that the list has plenty to show.
  services.data.DgaData.dgaInfo = new ResDungeonInfoMsg({ buffIdList: q_dungeon_buff.keys().slice(1) });
}

export const samples: Samples = {
  'the hub': () => openPage(PageUIType.adventureMain),
  'the chapters': () => openPage(PageUIType.adventure),
  'a chapter': player => chapter(player, 2),
  'a locked chapter': player => chapter(player, 3),
  async 'what its boxes hold'(player) {
    await chapter(player, 1);
    await player.tap('0/2');
  },
  'a key': () => openDialog(Type.AdvUseItemDlg, thingOf(YARD.key), { callback() {} }),
  // Drops the entry if the lookup found nothing, so the dialog gets an empty list rather than a
  // hole.
  totems: () => openDialog(Type.AdvTotemsDlg, [thingOf(YARD.totem)].filter(Boolean)),
  async 'a chapter is complete'(player) {
    openDialog(Type.AdvCompleteDlg);
    await player.wait(1200);
  },
  "the dungeon's souls"() {
    holdDungeonSouls();
    openDialog(Type.DgaBuffDlg, [SoulView.troop, troop()], SOULS_LOOK);
  },
  async 'whom a soul of the dungeon fits'(player) {
    holdDungeonSouls();
    openDialog(Type.DgaBuffDlg, [SoulView.troop, troop()], SOULS_LOOK);
    await player.tap('Oak Skin');
  },
  'a choice of souls in the dungeon'() {
    // Removes the dungeon state that holdDungeonSouls may have left. A card that counts as held
    // would be picked by itself after a short delay, and the choice would vanish.
    services.data.DgaData.dgaInfo = undefined;
    const event = new DungeonTriggerEvent({ subIds: q_dungeon_buff.keys().slice(0, 3) });
    openDialog(Type.DgaBuffEventDlg, { boss: { pos: 1 }, event, playBuffEffect() {} }, SOULS_LOOK);
  },
  'the outer court': explore,
  async 'a bomb to take'(player) {
    await touch(player, COURT.bomb);
  },
  async 'at the gate, with a bomb'(player) {
    await touch(player, COURT.bomb);
    await player.tap('Take');
    // Moves the god straight to the spot instead of walking there.
    advScene()?.onSetMainPos(4, -26);
    await player.wait(500);
  },
  'gods who would help': player => touch(player, COURT.helper),
  'an enemy troop': player => touch(player, COURT.troop),
  async poison(player) {
    await explore(player);
    openDialog(Type.AdvUseItemDlg2, thingOf(YARD.poison), { callback() {} });
  },
  async 'a choice of souls'(player) {
    await touch(player, COURT.soul);
    await player.tap('Oak Skin');
  },
  async 'the souls that are held'(player) {
    await touch(player, COURT.soul);
    await player.tap('Oak Skin');
    await player.tap('Claim');
    // Leaves time for the claimed card to fly and shrink into the button before that button is
    // tapped.
    await player.wait(1200);
    await player.tap('Souls');
  },
  'one soul': after('the souls that are held', async player => {
    await tapInScene(player, 'Souls');
    await player.tap('Oak Skin');
  }),
  'the journal': player => tapInScene(player, 'Journal'),
  'the heroes': player => tapInScene(player, 'Heroes'),
  async 'a fight in the ruins'(player) {
    await touch(player, COURT.troop);
    await player.wait(300);
    await player.tap('Fight');
    await player.wait(1000);
    // The first tap leads on to a further screen, which has a button with the same label.
    await player.tap('Fight');
    await player.until(() => advScene()?.isFighting(), 'the fight');
    await player.wait(2500);
  },
  async 'a devil comes'(player) {
    await explore(player);
    // Asks to enter the scene that the event belongs to before triggering it, as explore leaves
    // the god in the first chapter's scene.
    services.data.AdventureData.reqAdvEnterScene(tables.getScene(eventOf(DEVIL)), 0);
    AdvFightCtrl.Instace.triggerAdvEvent(eventOf(DEVIL));
  },
  ...dungeonSamples,
};
