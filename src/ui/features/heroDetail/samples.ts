/*
 * Named scenes that bring the hero screens into a given state for a test player. A scene either
 * opens a dialog directly with made-up arguments, or calls open to show the page of an owned hero
 * and then taps its way on. Heroes are picked by predicates on model, level and star, so the
 * scenes depend on test data that contains matching ones. The helpers build on each other: the
 * awakening scenes share beginAwakening, and those for the highest level share offerTopLevel.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { ResPath } from '../../../core/resPath';
import { q_skin } from '../../../data/config/godLookTables';
import { getDefRune } from '../../../data/config/gods/godStarRise';
import { getGodAttrs2 } from '../../../data/gods/godAttributes';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodIntroduceParam, IntroduceType } from '../../../data/gods/godIntroduceParam';
import { SkillInfoPanelStruct } from '../../../data/gods/skillInfoPanelStruct';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { getColorByArgs } from '../../../framework/utils/markup';
import type { GodInfo, GodPictorialInfo } from '../../../protocol/godRecords';
import {
  introduceGod,
  openGetGodRuneDlg,
  openGodInfoPanel,
  openSelectGod,
} from '../../common/gods/godDialogs';
import { GodInfoPage, GodTab } from '../../common/gods/godPage';
import { openDialog } from '../../framework/openDialog';
import { openAttrDetailsDlg, openGoldExchangeWindow } from '../../framework/utils/uiOpeners';
import { raiseToMax } from './raiseToMax';

const gods = GodDataCtrl.Instance;
const [ARDAN, VELIA, SOLUNA] = [1001, 1004, 1006];

type Which = (god: GodPictorialInfo) => boolean;
/**
 * These predicates stand for stages of growth. Each has to match a hero in the test data, since
 * open looks it up among the player's own.
 */
const young: Which = god => god.modelId === VELIA && god.level === 1;
const beforeBreach: Which = god => god.modelId === SOLUNA && god.level === 40;
const readyToAwaken: Which = god => god.modelId === 1007 && god.starCnt === 10;
const awakened: Which = god => god.modelId === 1012 && god.starCnt === 12;

async function offerTopLevel(player: Sitter): Promise<void> {
  // Passes raiseToMax itself as an argument, so the dialog can call it once the player agrees.
  openDialog(Type.GodUpToMaxLvDlg, [(await open(player, young)).godId, raiseToMax]);
}

/**
 * Shows the page of the first owned hero that fits, and resolves with its record when the page
 * really has that hero.
 */
async function open(player: Sitter, which: Which, tab: number = GodTab.UpLvl): Promise<GodInfo> {
  // The page's list of heroes and the index into it are set by hand, as they would otherwise come
  // from the screen where a hero is picked.
  gods.godCardsData = gods.godCardInfos;
  gods.lastIndex = gods.godCardsData.findIndex(({ godId }) => which(gods.getGodPicByGodId(godId)!));
  // Relies on a match: findIndex gives -1 for none, and taking the ids apart would then throw.
  const { modelId, godId } = gods.godCardsData[gods.lastIndex];
  openGodInfoPanel(GodIntroduceParam.getGodCardsParam(IntroduceType.ownGod, modelId, godId, null, tab));
  // Waits for the right godId and not just for a page, because one opened earlier may still be
  // showing another hero. The short pause after it gives the page time to settle before anything
  // is tapped.
  await player.until(() => GodInfoPage.Instance?.godInfo?.godId === godId, 'the hero’s details');
  await player.wait(200);
  return gods.getGodInfoByGodId(godId)!;
}

async function beginAwakening(player: Sitter) {
  await open(player, readyToAwaken, GodTab.UpStar);
  await player.tap('★');
}

/**
 * Fills the material slots one after another. Each is found by the text of its counter at 0 of the
 * needed count, so counts 2 and 1 mean a slot that wants two heroes and then one that wants one.
 * An empty slot is what the text matches, so the order of counts is the order of filling.
 */
async function fillSlots(player: Sitter, ...counts: number[]) {
  for (const count of counts) {
    await player.tap(getColorByArgs(0, count));
    await player.tap('Choose for me');
    await player.tap('sure');
  }
}

export const samples: Samples = {
  'a young hero': player => open(player, young),
  async 'the menu'(player) {
    await open(player, god => god.godId === 2n);
    await player.tap('More');
    player.lookAt('funcTalk');
  },
  'the next star': player => open(player, young, GodTab.UpStar),
  async 'materials for a star'(player) {
    await open(player, young, GodTab.UpStar);
    // The counter of a slot that wants two and has none. The scene stops before confirming, with
    // the suggested materials marked.
    await player.tap(getColorByArgs(0, 2));
    await player.tap('Choose for me');
  },
  'the runes': player => open(player, awakened, GodTab.UpStar),
  'an awakening': beginAwakening,
  async 'a rune for the new star'(player) {
    await beginAwakening(player);
    await player.tap('rune');
  },
  async 'changing runes'(player) {
    await open(player, awakened, GodTab.UpStar);
    await player.tap('★');
  },
  async 'about a rune'(player) {
    openDialog(Type.GodRuneDescDlg, [await open(player, awakened), getDefRune(14)!]);
  },
  'a picture': () => introduceGod(1005),
  async 'the skins of a picture'(player) {
    // Takes the first skin in the table and opens the hero it belongs to. With an empty table it
    // falls back on a fixed model and leaves the skins tab alone.
    const [skin] = q_skin.values();
    introduceGod(skin?.q_godId ?? ARDAN);
    if (skin) await player.tap('Skins');
  },
  async 'the story'(player) {
    await open(player, young);
    await player.tap('More');
    await player.tap('Story');
  },
  async 'all attributes'(player) {
    await open(player, young);
    await player.tap('tanhao');
  },
  async 'attributes in one column'(player) {
    // The record is awaited first, because both sets of attributes are computed from it.
    const god = await open(player, young);
    openAttrDetailsDlg(getGodAttrs2(god, 1), getGodAttrs2(god, 2));
  },
  'a skill': () => openDialog(Type.SkillInfoPanel, SkillInfoPanelStruct.creatFromInfo(10012, 2, ARDAN, 3)),
  'a thing': () =>
    openDialog(Type.ExInfoDlg, [ResPath.getGoodsIcon('apple'), 'Golden apple', 'Too good to be eaten.', 5]),
  'extra attributes': () =>
    openDialog(Type.GodSuitExtrAttrTips, [[`${ResPath.sysUrl}sword.png`, 'Attack +120']]),
  'one of several models': () => openSelectGod([ARDAN, VELIA, SOLUNA], 'Choose one.', () => {}),
  'one of several heroes': () => openDialog(Type.SelectGodDialog2, [gods.GodPicInfos[1], gods.GodPicInfos]),
  'materials for a transfer': () =>
    openDialog(Type.TransferSelectGodsDialog, {
      god: gods.GodPicInfos[0],
      targetModelId: SOLUNA,
      star: 5,
      count: 2,
      chosen: [],
    }),
  'gold for diamonds': openGoldExchangeWindow,
  'up to the highest level': offerTopLevel,

  async 'a breach'(player) {
    await open(player, beforeBreach);
    await player.tap('upLvlBtn');
    await player.see('breachBtn');
  },
  async 'after the breach'(player) {
    // Two taps are needed: the first brings up the breach button, which the scene above waits for,
    // and the second does the breach.
    await open(player, beforeBreach);
    await player.tap('upLvlBtn');
    await player.tap('breachBtn');
    await player.see('Limit raised!');
  },
  async 'new skills'(player) {
    await offerTopLevel(player);
    await player.tap('sure');
    // Taps the hero's icon in the window about the new level. Any tap closes that window, and its
    // callback then leads to the window of new skills, which the last step waits for.
    await player.tap('godIcon_0');
    await player.see('A new skill!');
  },
  async 'after the awakening'(player) {
    await beginAwakening(player);
    // The awakening wants two slots filled, with two heroes and with one, before its button is
    // tapped and the question confirmed.
    await fillSlots(player, 2, 1);
    await player.tap('upStarBtn');
    await player.tap('OK');
    await player.see('Awakened!');
  },
  async 'the new rune'(player) {
    openGetGodRuneDlg(await open(player, awakened));
  },
};
