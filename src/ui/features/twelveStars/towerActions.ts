/*
 * Decides whether a tap in the tower opens a window, sends a request or only tells the player why
 * nothing can be done now. The handlers keep no state: they read the node anew at each tap, and
 * none of them waits for the answer to a request. A sweep and the automatic fights go ahead only
 * through a question to the player.
 */
import { tutorial } from '../../../core/tutorial';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import {
  q_starzone_cfg,
  type StarLevel,
  StarSetting,
} from '../../../data/config/stars/twelveStarProtoManger';
import { AssistKey } from '../../../data/nodes/gods/assisGodsDataNode';
import { NO_LEVEL } from '../../../data/nodes/stars/starAutoFight';
import { BoxState, SweepState } from '../../../data/nodes/stars/twelveStarsNode';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType, VIP_TAB } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import { ifConfirmed } from '../../common/askFirst';
import { alert, alertOK } from '../../framework/alerts';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { openSelectDifficultyDlg } from '../../framework/utils/uiOpeners';
import { assistOf } from './palaceItem';
import { tables } from './parts';

// What the taps on the tower's page do.

const Prompt = { passed: 102029, boxTaken: 12025, noAssistYet: 102045 } as const;
const GUIDE_LEVEL_OPENED = 100010;
const STAR_SHOP = 7;
const WITH_TIP = 1;
/** Where the table names none. */
const USUAL_AUTO_FIGHT_VIP = 5;

/**
 * A function and not a constant, so that the node is looked up at each call and not while the
 * module loads.
 */
const tower = () => services.data.TwelveStarsNode;
/**
 * An empty or unreadable value becomes 0, and a caller that needs another default adds it by `||`.
 * The row itself must exist, since `q_value` is read without a check.
 */
export const setting = (id: number) => Number(tables.get_q_star_cfg(id).q_value) || 0;

/**
 * With `mLevel` at 8104, a tap on 8103 tells that it is passed and a tap on 8105 gets a hint.
 * Level 8104 itself opens only when no box is left to take. `NO_LEVEL` counts as everything
 * passed, whatever level is tapped.
 */
export function starClick(level: number): void {
  const { mLevel, boxHasAllGet } = tower();
  if (mLevel === NO_LEVEL || level < mLevel) PromptProtoMgr.ShowText(Prompt.passed);
  else if (level > mLevel) services.floatTip(lang(207));
  else if (!boxHasAllGet) services.floatTip(lang(212));
  else {
    openDialog(Type.StarsInfoDialog, level);
    tutorial.guide?.triggerGuideByCodeModel(GUIDE_LEVEL_OPENED);
  }
}

/**
 * A box that is still ahead only shows its contents. Every state other than ahead and taken leads
 * to a request for the box.
 */
export function boxClick(level: StarLevel): void {
  const state = tower().getBoxState(level.q_id);
  if (state === BoxState.ahead) _showRewardDialog(level);
  else if (state === BoxState.taken) PromptProtoMgr.ShowText(Prompt.boxTaken);
  else tower().ReqStarGetRewardBox(level.q_id);
}

function _showRewardDialog({ q_id, q_name, q_box_reward, q_box_reward_gold }: StarLevel): void {
  const rewards = tower().getReward(q_box_reward, q_box_reward_gold);
  const tip = tower().isBigBox(q_id) ? '' : lang(527, q_name);
  const others = { type: WITH_TIP, title: langList(200)[0] };
  openDialog(Type.GetRewards, [rewards, null, null, tip], { others, showGetWays: false });
}

/**
 * Until hell is open there is nothing to choose, so the tap asks directly for the first level in
 * the nightmare's list.
 */
export function doorClick(): void {
  if (tower().hellOpen) openSelectDifficultyDlg();
  else tower().ReqGoToStarLv(tables.q_star_zone_keys_nightmare[0], true);
}

/**
 * A level without an entry and one whose list of gods is empty are treated alike: the prompt names
 * the level.
 */
export function selectGodClick({ q_id, q_name }: StarLevel): void {
  if (assistOf(q_id)?.gods.length) services.data.AssisGodsNode.openAssisGodsDlg(AssistKey.starZone, q_id);
  else PromptProtoMgr.ShowText(Prompt.noAssistYet, [q_name]);
}

export function openShop(): void {
  const place = ModeTextProtoManager.Instance.get_shop_page_tag(STAR_SHOP);
  if (place) openPage(PageUIType.shop, place.page, { args: place.tagIndex });
}

/**
 * Only `offered` leads to the question and the request. In any other state the player is told what
 * a sweep needs and may go to the VIP page.
 */
export function reqSweep(): void {
  if (tower().mSweepFlg === SweepState.offered) {
    const sweep = ifConfirmed(() => tower().ReqSweepStarSglzone());
    alert(lang(673), sweep, { okTitle: lang('sure'), cancelTitle: lang('cancel') });
    return;
  }
  // The table's value holds the VIP level first and the player's level second, while the text
  // takes them the other way round. A missing number counts as 0.
  const [vip = 0, level = 0] = GetNumArray(tables.get_q_star_cfg(StarSetting.sweepNeeds).q_value);
  const seeVip = ifConfirmed(() => openPage(PageUIType.vip, VIP_TAB));
  alertOK(lang(586, level, vip), seeVip, { okTitle: lang('102209') });
}

export function autoFightClick(): void {
  const player = services.data.CharactorInfo;
  // Unlike in `setting`, the row may be missing here, and then 5 is used.
  const vip = Number(q_starzone_cfg.find(StarSetting.autoFightVip)?.q_value ?? USUAL_AUTO_FIGHT_VIP);
  const level = setting(StarSetting.autoFightLevel);
  if (!tower().boxHasAllGet) services.floatTip(lang(212));
  else if (tower().mLevel === NO_LEVEL) return;
  else if (player.vipLv < vip && player.level < level) services.floatTip(lang(586, level, vip));
  else {
    const begin = ifConfirmed(() => tower().showAutoFightWind());
    alert(lang(678), begin, {
      title: lang(675),
      okTitle: lang('sure'),
      cancelTitle: lang('cancel'),
      tip: lang(679),
    });
  }
}
