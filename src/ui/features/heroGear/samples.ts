/*
 * Describes the hero gear screens as named samples, each a function that brings a player to one
 * state of the interface. Small builders make most of them: they open a hero's tab or an item's
 * dialog and then tap named controls in order. The builders only return functions, so nothing
 * opens while the table is being built. Samples that need more, such as a wait or extra goods, are
 * written out as async methods. Both heroes and the items must exist in the player's data when a
 * sample runs.
 */
import { armId, SPECIAL } from '../../../../sandbox/content/arms';
import { AMULET, gearId, JOB_SWORD } from '../../../../sandbox/content/gear';
import { lanternId } from '../../../../sandbox/content/gearGrowth';
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { held } from '../../../data/config/gods/costs';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodIntroduceParam, IntroduceType } from '../../../data/gods/godIntroduceParam';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { lang } from '../../../framework/utils/lang';
import { ItemInfo } from '../../../protocol/itemRecords';
import { GodTab } from '../../common/gods/godPage';
import * as GodUtils from '../../common/gods/godUtils';
import { openDialog } from '../../framework/openDialog';
import { getItemDialogShow } from '../../framework/utils/itemDialogs';
import { GodArmEnchantItem } from './arms/godArmEnchantData';

/** The veteran's heroes: one that wears nothing, and one that has all kinds of gear. */
const BARE = 1n;
const DRESSED = 2n;

/**
 * Looks the hero up at each call, so a sample gets the record as it stands when it runs. The `!`
 * relies on the hero being there by then.
 */
const dressed = () => GodDataCtrl.Instance.getGodInfoByGodId(DRESSED)!;
const inBag = (modelId: number) =>
  getItemDialogShow(ItemProtoManager.Instance.getItemByMId(modelId).item_s!, 'BagPage');

/**
 * Awaits each tap before the next, because a later control may appear only through an earlier one:
 * 'Replace' is reached after 'part1'. With no names it resolves without tapping.
 */
async function taps(player: Sitter, ...all: string[]) {
  for (const what of all) await player.tap(what);
}

/**
 * The outer call fixes the hero, the tab and the taps; the inner one does the work once a player
 * is given.
 */
const onTab =
  (godId: bigint, target: number, ...all: string[]) =>
  (player: Sitter) => {
    // The panel wants the model id beside the hero's id. It is looked up inside the inner
    // function, since the hero data need not be loaded when the table is built.
    const godMid = GodDataCtrl.Instance.getGodPicByGodId(godId)!.modelId;
    GodUtils.openGodInfoPanel(
      GodIntroduceParam.getGodCardsParam(IntroduceType.ownGod, godMid, godId, null, target),
    );
    // The promise is handed back so that the caller can wait for the last tap.
    return taps(player, ...all);
  };
const equipment = (...all: string[]) => onTab(DRESSED, GodTab.Equip, ...all);
const arms = (...all: string[]) => onTab(DRESSED, GodTab.Arm, ...all);
/**
 * For example, `fromBag(gearId(3, 3), 'Sell', 'Add')` opens the dialog of that item as from the
 * bag page, taps 'Sell', and then 'Add'.
 */
const fromBag =
  (modelId: number, ...all: string[]) =>
  (player: Sitter) => {
    inBag(modelId);
    return taps(player, ...all);
  };

/**
 * The ids among the arguments are computed as this object is built, but the bodies of arrow
 * functions and methods wait until their sample runs.
 */
export const samples: Samples = {
  'a hero without gear': onTab(BARE, GodTab.Equip),
  'the equipment tab': equipment(),
  'a worn piece of a suit': equipment('part1'),
  'other pieces for the slot': equipment('part1', 'Replace'),
  'a piece of the bag': fromBag(gearId(3, 3)),
  'a piece for one job': fromBag(JOB_SWORD),
  'selling pieces': fromBag(gearId(3, 3), 'Sell', 'Add'),
  strengthening: equipment('Strengthen'),
  resonance: equipment('Strengthen', 'resonance'),
  'taking the strength back': equipment('Strengthen', 'Reset all slots'),
  'how the elements stand': () => openDialog(Type.GodEleRestraintDlg, [1]),

  'an artifact of the bag': fromBag(lanternId(1)),
  'other artifacts': equipment('sqk', 'Replace'),
  'raising an artifact': equipment('sqk', 'Level up', 'Put in all'),
  'how many artifacts': () =>
    openDialog(Type.GodArtifactPutInTips, [new ItemInfo({ itemModelId: gearId(AMULET, 1) }), () => 7]),
  'the book of artifacts': () => openDialog(Type.GodArtifactPicInfoDialog),

  'the magic weapon': equipment('syk'),
  'raising the magic weapon': equipment('syk', 'Level up', 'Keep its attributes'),
  'drawing new attributes with a level': equipment('syk', 'Level up', 'Level up'),
  // `lang` is called inside the method, so its texts are looked up when the sample runs and not on
  // import. The tap on the 'sure' text follows the second 'Level up', and the sample ends once the
  // player sees the text for the changed weapon.
  async 'the new attributes of a level'(player) {
    await equipment('syk', 'Level up', 'Level up', lang('sure'))(player);
    await player.see(lang('weaponChanged'));
  },
  // Here a wait follows the second 'Transform', where the sample above looks for a text.
  async 'transforming the magic weapon'(player) {
    await equipment('syk', 'Transform', 'Transform')(player);
    await player.wait(2000);
  },
  'resetting the magic weapon': equipment('syk', 'Reset'),
  'the secret weapon': equipment('mwk'),
  'raising the secret weapon': equipment('mwk', 'Upgrade'),
  'resetting the secret weapon': equipment('mwk', 'Reset'),

  'the arms tab': arms(),
  'the level of all arms': arms('total'),
  'an enchanted arm': arms('arm7'),
  'other arms for the slot': arms('arm1', 'Replace'),
  'other special arms': arms('arm7', 'Replace'),
  'breaking arms up': fromBag(armId(1, 1, 1), 'Break up'),
  // The press must have put the arm in the bag before its dialog is opened, so `until` waits for
  // `held` to give a truthy value. `fromBag` returns a function, hence the second call with the
  // player.
  async 'breaking an enchanted arm up'(player) {
    await player.press('Enchanted arms');
    await player.until(() => held(armId(SPECIAL, 2, 2, 6)), 'the arm');
    await fromBag(armId(SPECIAL, 2, 2, 6), 'Break up', 'Break up')(player);
    await player.see('OK');
  },
  'the book of arms': () => openDialog(Type.GodArmPicInfoDlg),
  'a baptism': arms('arm2', 'Baptize', 'Baptize'),
  enchanting: arms('arm7', 'Enchant', 'Enchant'),
  'the enchantments of an arm': () => openDialog(Type.GodArmEnchantPreDlg, [armId(SPECIAL, 1, 2, 5)]),
  // Opens the dialog directly, without going through the arms tab, so the hero must be passed
  // along. `dressed()` is read at that moment.
  async 'raising an arm'(player) {
    openDialog(Type.ArmUpLvDlg, [armId(1, 1, 1), dressed(), 1]);
    await player.tap('Put in all');
  },
  // Both presses are awaited before `dressed()` is read and the dialog opens, so the goods are
  // asked for first.
  async 'raising an enchanted arm'(player) {
    await player.press('Arms for heroes');
    await player.press('Enchanted arms');
    openDialog(Type.ArmUpLvDlg, [armId(SPECIAL, 1, 2, 5), dressed(), 7]);
    await player.tap('Put in all');
  },
  'the first enchantment': fromBag(armId(SPECIAL, 1, 2), 'Enchant'),
  'enchanting with other arms': fromBag(armId(SPECIAL, 1, 2), 'Enchant', 'Use other arms', 'Put in all'),
  'how many arms': () =>
    openDialog(Type.GodArmPutInTips, [new GodArmEnchantItem(1n, armId(SPECIAL, 2, 2, 6), 4, 10), () => 4]),
};
