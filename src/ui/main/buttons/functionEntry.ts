/*
 * Draws one function's entry on the main page with its picture, caption, lock, red point and glow.
 * `renderItems` first puts a reused entry back to plain values, then lets `fillTimedEntry` adapt
 * it, and sets lock, red point and glow last. `_getIcon` and `_getFunName` supply picture and
 * caption, and for the button of further events they may use those of another event. `IconColumns`
 * calls `renderItems` for whole lists, and with a single id to redraw one icon.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { funcHasOpen, getFuncName, q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import { OnLineKeys } from '../../../data/nodes/functions/functionLists';
import { services } from '../../../framework/services';
import { LocalStorge } from '../../../framework/utils/localStorge';
import { clock } from '../../../platform/clock';
import { addButtonEffects, onTap } from '../../framework/buttonEffects';
import { getIcon } from '../../framework/utils/functionIcons';
import { setTextScale } from '../../framework/utils/styling';
import { functionIcon, functionName } from '../functionIcon';
import { MainRedPointSystem } from '../mainRedPointSystem';
import type { MainIconView } from '../mainView';
import { fillTimedEntry, hasCaption, isTimed, shinesByTime } from './timedEntries';

const FunctionId = {
  bag: 102,
  firstRecharge: 117,
  secondRecharge: 1170,
  vipReward: 206,
  moreEvents: 1292,
  targets: 3002,
  passReward: 4002,
} as const;
const plainHeight = 100;
const barHeight = 22;

/** Panels whose first activity stands for them. */
const eventPanels: readonly number[] = [1290, 1298, 1299, 1300];
/**
 * 341 is here for the picture only: `_getFunName` tests against `eventPanels`, which lacks it.
 */
const panelsWithIcon: readonly number[] = [341, ...eventPanels];

/** The button of further events stands for one of them, unless it is an activity's own. */
const standsForOther = (functionId: number): boolean =>
  functionId === FunctionId.moreEvents && !q_funcopen_ProtoManger.Instance.isActIcon(functionId);
/**
 * Negative keys become 0, and 0 falls back to the button's own id: -1 gives 1292, while 1290 stays
 * 1290.
 */
const shownEvent = (): number => Math.max(services.data.ActivityNode.getActKey(), 0) || FunctionId.moreEvents;

export function _getIcon(functionId: number): string {
  if (standsForOther(functionId)) {
    const name = getIcon(shownEvent());
    // An empty name is returned as it is, so no path is built without a picture.
    return name && ResPath.getMainIcon(name);
  }
  if (functionId === FunctionId.targets) {
    const icon = services.data.ActivityNode.getActTopInfoByKey(functionId)?.funcIcon;
    return icon ? ResPath.getMainIcon(icon) : '';
  }
  return functionIcon(functionId, id => panelsWithIcon.includes(id));
}

export function _getFunName(functionId: number): string {
  if (standsForOther(functionId)) return getFuncName(shownEvent());
  return functionName(functionId, id => eventPanels.includes(id));
}

/**
 * Draws a function's icon: the renderer of the columns on the main page. Entries are used again for other functions, so
 * everything is set anew.
 */
export function renderItems(
  ids: readonly number[],
  index: number,
  entry: MainIconView,
  open: (functionId: number) => void,
): void {
  const id = ids[index];
  // An entry off the stage, or an index past the end of `ids`, leaves everything as it was, timers
  // included.
  if (!entry.isOnStage || id === undefined) return;
  // A timer left from the function shown here before would go on changing the new icon.
  clock.clearAll(entry);
  addButtonEffects(entry, 1);
  onTap(entry, () => open(id));
  const isPaid = id === FunctionId.firstRecharge || id === FunctionId.secondRecharge;
  // Only the two recharge entries depend on `ios_pay_enabled`; the others are visible in either
  // case.
  entry.visible = GameConfig.ios_pay_enabled || !isPaid;

  const showsItem = OnLineKeys.includes(id);
  entry.m_type.selectedIndex = entry.m_bgType.selectedIndex = showsItem ? 1 : 0;
  entry.m_progress.selectedIndex = 0;
  entry.m_desc.text = '';
  entry.m_ButtonIcon.url = showsItem ? '' : _getIcon(id);
  entry.m_n61.visible = entry.m_cdTime.visible = false;
  entry.m_n61.height = barHeight;
  entry.m_ButtonName.text = hasCaption(id) ? _getFunName(id) : '';
  setTextScale(entry.m_ButtonName, entry.m_ButtonName.width);
  entry.height = plainHeight;
  // Follows the plain values above, which would otherwise overwrite what it sets.
  if (isTimed(id)) fillTimedEntry(id, entry);

  entry.m_suo.visible = !funcHasOpen(id);
  entry.m_rpNum.text = '';
  const redPoints = MainRedPointSystem.Instance;
  // This entry has no red point, so a registration made earlier is released and the point hidden
  // by hand.
  if (id === FunctionId.passReward) {
    // It shines instead.
    redPoints.removeRegRedPoint(id);
    entry.m_RedPoint.visible = false;
  } else
    redPoints.regRedPoint(id, id === FunctionId.bag ? [entry.m_RedPoint, entry.m_rpNum] : entry.m_RedPoint);
  entry.m_effectNode.visible = id === FunctionId.firstRecharge && isFirstPayNew();
  // The VIP reward glows until its click is stored as the number 1; the other functions leave it
  // to `shinesByTime`.
  shine(entry, id === FunctionId.vipReward ? LocalStorge.VipRewardIconClicked !== 1 : shinesByTime(id));
}

/** Whether the player hasn't looked at the offer for a first payment. */
export const isFirstPayNew = (): boolean => LocalStorge.isOpenFirstPay !== '1';

/**
 * Starts the animation only when it isn't running, as a restart at every redraw would keep
 * throwing it back to its beginning.
 */
function shine({ m_eff: glow }: MainIconView, on: boolean): void {
  glow.visible = on;
  if (!on) glow.m_t0.stop();
  // Some entries are drawn again every second.
  else if (!glow.m_t0.playing) glow.m_t0.play({ times: Infinity });
}
