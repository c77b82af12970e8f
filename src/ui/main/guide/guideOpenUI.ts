/*
 * Turns the q_openUI text of a tutorial step into a page or a dialog on the screen. The text is
 * read as numbers: a kind, an id and up to two arguments. Pages are asked for by a UI message,
 * while dialogs go through a table keyed by dialog type, since each takes its arguments in its own
 * way. Anything already open or opening is left alone, so a step that is shown again doesn't open
 * it twice.
 */
import { q_god } from '../../../data/config/godTables';
import type { GuideStep } from '../../../data/config/guideTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodIntroduceParam, IntroduceType } from '../../../data/gods/godIntroduceParam';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { knownDialog, knownPage } from '../../../framework/knownScreens';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GetNumArray } from '../../../framework/utils/text';
import { LuckyDrawRollItem } from '../../../protocol/luckyDraw';
import { openGodInfoPanel } from '../../common/gods/godDialogs';
import { GodInfoPage } from '../../common/gods/godPage';
import { openDialog } from '../../framework/openDialog';
import { GetGodAndItemHandler } from '../../framework/utils/getGodAndItemHandler';
import { link_Click } from '../../framework/utils/links';
import { OpenQuickFightDialog, openFightHaloTips } from '../../framework/utils/uiOpeners';

/**
 * Stands in when the hero has no row in q_god or the row has no q_initStar.
 */
const usualStars = 3;
const heroes = 'panel_132';

/** How the dialogs open that steps may name. */
const dialogs: Readonly<Record<number, (first: number, second: number) => void>> = {
  // Kind 1 hands the model to the handler as a list of one, kind 2 builds a draw result here; any
  // other kind opens nothing.
  [Type.DrawResultDlg]: (kind, model) => {
    if (kind === 1) new GetGodAndItemHandler().openGetGodDlg([model]);
    if (kind === 2) showDrawnGod(model);
  },
  [Type.QuickFightBuy]: () =>
    openDialog(Type.QuickFightBuy, services.data.QuickFight?.diamondRequired, {
      others: 'War',
      performDisplayLater: false,
    }),
  [Type.QuickFightDialog]: () => OpenQuickFightDialog(),
  [Type.FightHaloTips]: () => openFightHaloTips(null),
  // Takes its hero from the current GodInfoPage, so without one there it opens nothing.
  [Type.GodEquipChangeTips]: () => {
    const godId = GodInfoPage.Instance?.godInfo?.godId;
    if (godId) openDialog(Type.GodEquipChangeTips, [godId, 2, null], { isFullScreen: true });
  },
  [Type.GodInfoPage]: introduce,
};

/** Opens what a step needs on the screen, unless it is there. */
export class GuideOpenUI {
  open(step: GuideStep | null | undefined): void {
    if (!step?.q_openUI) return;
    // Arguments left out become 0: the numbers 1, 40, 7 give kind 1, id 40, first 7 and second 0.
    const [kind, id, first = 0, second = 0] = GetNumArray(step.q_openUI);
    const { uiSystem } = services;
    // At most one of the two is set; a kind other than 0 or 1 leaves both undefined, and nothing
    // opens.
    const page = kind === 0 ? knownPage(id) : undefined;
    const dialog = kind === 1 ? knownDialog(id) : undefined;
    if (page !== undefined && !uiSystem.hasOpeningPage(page)) services.sendUIMsg(UIMsgType.openPage, page);
    // A dialog without an entry in the table is passed over silently, so a new one that steps name
    // needs its entry there.
    if (dialog !== undefined && !uiSystem.hasDialogOpening(dialog)) dialogs[dialog]?.(first, second);
  }
}

function showDrawnGod(id: number): void {
  const star = q_god.find(id)?.q_initStar ?? usualStars;
  openDialog(Type.DrawResultDlg, [new LuckyDrawRollItem({ id, star, num: 1, type: 1 })], {
    bgType: 3,
    bgAlpha: 0.95,
    scaleTween: false,
    others: { type: 2, count: 1 },
    callback: () => {},
  });
}

/** The page of the heroes, and on it the one that the player has of this model, at a tab counted from 1. */
function introduce(model: number, tab: number): void {
  link_Click(heroes);
  const god = GodDataCtrl.Instance.GodPicInfos.find(one => one.modelId === model);
  // The link has been followed by now; a player without this model just gets no info panel.
  if (!god) return;
  Object.assign(GodDataCtrl.Instance, { lastIndex: 0, godCardsData: [] });
  openGodInfoPanel(
    GodIntroduceParam.getGodCardsParam(IntroduceType.ownGod, model, god.godId, god.starCnt, tab - 1),
  );
}
