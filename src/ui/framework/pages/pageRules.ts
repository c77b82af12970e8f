/*
 * Settles which page a request may open: allowedPage answers with the number asked for, with
 * another page's number, or with undefined when nothing shall open. It may first correct the tab,
 * then finds the function that stands for page and tab, asks whether the player has it, and last
 * lets the state of the guild war redirect or stop the request. The caller's args are changed on
 * the way, so whoever reads them later sees the corrected tab and key.
 */
import { GameConfig, isOn } from '../../../core/gameConfig';
import { GVGMatchProtoMgr } from '../../../data/config/gvgMatchProtoMgr';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import { SevenDayActivityKeys } from '../../../data/nodes/functions/functionLists';
import { InnerOpenFuncId } from '../../../data/nodes/functions/innerOpenFuncId';
import { cfg } from '../../../framework/cfg';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import type { PageArgsVO } from '../pageArgs';
import { PageUIType } from '../pageUIType';
import { numberIn } from '../screenArgs';
import { showFuncOpenTip } from '../utils/confirmations';

const { shop, vip, guildWar, guild, peakArena, sevenDays } = PageUIType;

/** The rules by which pages open. */
export function allowedPage(type: number, args: PageArgsVO | null): number | undefined {
  if (type === vip && GameConfig.IS_IOS_FB_MINIGAME && isOn(cfg.iosFbShield)) return undefined;
  // Must run before the lookup below: once matches have started, a peak arena asked for at tab 0
  // is checked as tab 1.
  if (type === peakArena && args?.openFootIndex === 0 && services.data.topArena?.hasMatchStarted) {
    args.openFootIndex = 1;
  }
  const functionId = functionOf(type, args);
  if (!services.data.FuncOpenData.funcHasOpen(functionId)) {
    if (args) args.isCloseAndOpenOtherPage = false;
    showFuncOpenTip(functionId);
    return undefined;
  }
  return type === guildWar ? guildWarPage() : type;
}

function functionOf(type: number, args: PageArgsVO | null): number {
  const tab = args?.openFootIndex ?? 0;
  // The page of one hallow belongs to the first tab.
  if (type === PageUIType.holyLand && tab < 0) return functionOf(type, null);
  if (type === sevenDays) return sevenDaysFunction(args);
  const shopTab = numberIn(args?.args);
  if (type === shop && shopTab !== undefined) {
    // A negative tab counts as the first: -1 looks up row 0.
    const page = ModeTextProtoManager.Instance.get_shop_data(Math.max(tab, 0), shopTab);
    if (page) return page.funcKey;
  }
  return q_funcopen_ProtoManger.Instance.getKeybyType(type, tab);
}

function sevenDaysFunction(args: PageArgsVO | null): number {
  // Number(null) would be 0 and pass for a key, so a missing value becomes NaN first.
  let key = Number(args?.args ?? Number.NaN);
  if (Number.isNaN(key)) {
    H5Console.log('每周达标活动界面参数有误！');
    // Who comes back from a task's link names none.
    key = Math.max(InnerOpenFuncId(), 0) || SevenDayActivityKeys[0];
  }
  // Written back so that the page is filled with the key that was checked.
  if (args) args.args = key;
  return key;
}

/** The guild war tells by a number why somebody can't take part. */
function guildWarPage(): number | undefined {
  const row = GVGMatchProtoMgr.Instance.main_proto();
  switch (services.data.gvgMatch?.getData()?.errCode) {
    case 11:
      services.showPrompt(111074, [row?.q_openDay ?? 7]);
      return undefined;
    case 6:
      return guild;
    case 9:
      services.showPrompt(111075, [row?.q_openGlevel ?? 0]);
      return undefined;
    case 2:
      services.showPrompt(111076);
      return undefined;
    default:
      return guildWar;
  }
}
