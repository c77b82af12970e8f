/*
 * Handles the buttons beside the hero's figure and the menu that one of them opens. The
 * constructor wires the presses once, and each handler asks `shown` for the hero at the moment of
 * the press, so no hero is kept here. What is visible, and with which red points, is set apart
 * from that: by `showForOwnGod` for a hero the player has, by `showForPicture` for a mere model,
 * and by `hide`. A press on the lock goes to the server, and a floating text follows the answer.
 */
import { ResPath } from '../../../core/resPath';
import { isFullGodStar } from '../../../data/config/gods/godLevels';
import { GodSkinProtoMgr } from '../../../data/config/gods/godSkinProtoMgr';
import { q_god } from '../../../data/config/godTables';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodRedPointCtrl } from '../../../data/gods/godRedPointCtrl';
import { canShiftBack, isGodFire } from '../../../data/gods/godRules';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import type { GodInfo } from '../../../protocol/godRecords';
import { openGodFireCopyDlg, openGodFireDlg } from '../../common/gods/godDialogs';
import type { GodPageView } from '../../common/gods/godPage';
import { onPress } from '../../framework/buttonEffects';
import { setFireGodMask } from '../../framework/icons/labels';
import { openDialog } from '../../framework/openDialog';
import { GodFunc, GodFuncTalk } from './funcTalk';
import type { GodView } from './parts';
import { GodFunction } from './tabBar';

const gods = GodDataCtrl.Instance;
const points = GodRedPointCtrl.Instance;
const skins = GodSkinProtoMgr.Instance;
const SHARE_A_HERO = 1;
const modal = { isModal: true };

/** The buttons around the hero's figure: the lock, divine fire, skins, potential, and the menu of all the rest. */
export class SideButtons {
  private readonly menu: GodFuncTalk;

  constructor(
    private readonly view: GodPageView,
    shown: () => { god: GodInfo | null; modelId: number },
  ) {
    // Reads the hero at the press, not at the wiring, so one handler serves whichever hero is on
    // show by then. Without an own hero the press does nothing.
    const withGod = (act: (god: GodInfo) => void) => () => {
      const { god } = shown();
      if (god) act(god);
    };
    const menu = (this.menu = new GodFuncTalk(view.m_funcTalk));
    menu.init();
    menu.setDic(
      GodFunc.reset,
      withGod(god => openDialog(Type.GodResetDlg, [god], modal)),
    );
    menu.setDic(
      GodFunc.shiftBack,
      withGod(god => openDialog(Type.GodShiftBackDlg, [god], modal)),
    );
    // Not wrapped in `withGod`: the strategy needs only a model, so it also opens when `shown`
    // gives a null god.
    menu.setDic(GodFunc.strategy, () => openDialog(Type.GodStrategyCom, [shown().modelId], modal));
    menu.setDic(
      GodFunc.share,
      withGod(god => openDialog(Type.ShareDlg, [SHARE_A_HERO, god.godId], modal)),
    );

    // Titles are matched by place: skins takes text 0, potential text 1, the menu button text 2.
    // The order here must follow that list, and an absent text leaves the title empty.
    [view.m_skinFunc, view.m_potenFunc, view.m_partFunc].forEach((button, i) => {
      button.m_title.text = langList('godSideButtons')[i] ?? '';
    });
    onPress(view.m_partFunc, () => menu.onShowFunc());
    onPress(view.m_lockIcon, withGod(onLock));
    onPress(view.m_godFire, withGod(onGodFire));
  }

  closeMenu(): void {
    this.menu.setShowFunc(false);
  }

  hide(): void {
    const { m_godFire, m_skinFunc, m_potenFunc, m_partFunc, m_lockIcon } = this.view;
    for (const button of [m_godFire, m_skinFunc, m_potenFunc, m_partFunc, m_lockIcon]) button.visible = false;
    // The menu is a view of its own and not among the buttons above, so it has to be closed
    // separately.
    this.closeMenu();
  }

  showForOwnGod(god: GodInfo): void {
    const { view } = this;
    const { godId, modelId } = god;
    view.m_godFire.visible = isGodFireOpen(god);
    // One red point serves two reasons, the fire itself and the star-up; either is enough to show
    // it.
    const hasFirePoint = points.hasCanGodFireRp(godId) || points.getGodUpStarTagRedPoint(godId);
    setFireGodMask(view.m_godFire, god.reincarnateLv, hasFirePoint);
    showButton(view.m_skinFunc, skins.hasGodSkin(modelId), points.hasSkinTargetRp(godId));
    const hasPotential = funcHasOpen(GodFunction.potential);
    showButton(view.m_potenFunc, hasPotential, points.hasGodTalentRp(godId));
    // The menu button shows for every own hero, since `menuOf` never gives an empty list.
    showButton(view.m_partFunc, true, points.hasGodIntroduceRp(godId));
    this.menu.setFuncs(menuOf(god), modelId);
    view.m_lockIcon.visible = true;
    view.m_lockIcon.url = `${ResPath.sysUrl}${god.islock ? 'tianshen_icon_duoding' : 'tianshen_icon_jiesuo'}.png`;
  }

  /**
   * There is no own record to ask, so the fire level is passed in, and 0 hides the fire button.
   * The skin button gets no red point, and lock and potential vanish because they need an own
   * hero.
   */
  showForPicture(modelId: number, fireLv: number): void {
    const { view } = this;
    view.m_godFire.visible = fireLv > 0;
    setFireGodMask(view.m_godFire, fireLv);
    showButton(view.m_skinFunc, skins.hasGodSkin(modelId), false);
    showButton(view.m_partFunc, true, points.hasGodIntroducePicRp(modelId));
    view.m_potenFunc.visible = view.m_lockIcon.visible = false;
    this.menu.setFuncs([GodFunc.strategy], modelId);
  }
}

function showButton(button: GodView<'SideButton'>, visible: boolean, hasRedPoint: boolean): void {
  button.visible = visible;
  button.m_rp.visible = hasRedPoint;
}

/** Divine fire can't be taken back. */
function menuOf(god: GodInfo): number[] {
  // Level 1 has nothing to reset. A hero of level 2 without fire, for whom `canShiftBack` is
  // false, gets reset, strategy and share.
  const canReset = god.level > 1 && !isGodFire(god);
  const canReturn = canShiftBack(god.modelId, god.starCnt) && !isGodFire(god);
  return [
    ...(canReset ? [GodFunc.reset] : []),
    ...(canReturn ? [GodFunc.shiftBack] : []),
    GodFunc.strategy,
    GodFunc.share,
  ];
}

/**
 * Open to a hero who has the fire already, or to one with full stars whose row has q_is_godfire at
 * 1. A model without a row fails the second test, because undefined isn't 1.
 */
const isGodFireOpen = (god: GodInfo): boolean =>
  isGodFire(god) || (q_god.get(god.modelId)?.q_is_godfire === 1 && isFullGodStar(god.modelId, god.starCnt));

function onGodFire(god: GodInfo): void {
  if (gods.godData.isNeedAndPassGodFireCopy(god.godId)) openGodFireDlg(god);
  else openGodFireCopyDlg(god);
}

function onLock({ godId, islock }: GodInfo): void {
  // Asks for the opposite of the present state: 0 when he is locked, 1 when he isn't.
  gods.sendGodLock(godId, islock ? 0 : 1, () => {
    // The hero is looked up again, as the record from the press may still hold the old lock state
    // and the tip has to tell the new one. If he or his model isn't found, there is no tip.
    const god = gods.getGodPicByGodId(godId);
    const model = q_god.find(god?.modelId);
    if (god && model) services.floatTip(model.q_name + lang(god.islock ? 'lock_1' : 'unlock_1'));
  });
}
