/*
 * Builds the row of platform icons from settings, opened functions and the methods that the native
 * shell has. `offers` describes every candidate together with its condition, and `setQQGameIcon`
 * keeps those that hold, in the order of that list. Conditions are checked at that moment only, so
 * a changed setting or a passing hour shows at the next call. Red points belong to cells that are
 * used again for other icons, which is why old registrations are removed before the list gets new
 * items.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { GlobalProto } from '../../../data/config/globalProto';
import { funcHasOpen, getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { cfg } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import { dayBegin, plainClock } from '../../../framework/utils/calendar';
import { HOUR, MINUTE } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import type { Component } from '../../../platform/kit/component';
import { openBreakThrough } from '../../common/openRunner';
import { addButtonEffects, onTap } from '../../framework/buttonEffects';
import { BlueHoverTips } from '../../framework/tips/blueHoverTips';
import { openBigPlayer360Dlg, openSaveDeskGuideDlg } from '../../framework/utils/uiOpeners';
import { HoverEvent } from '../../framework/widgets/pressEvents';
import { onClickButton } from '../buttons/openFunction';
import { MainRedPointSystem } from '../mainRedPointSystem';
import type { HeaderView, PlatformIconView } from '../mainView';

/** An icon for something outside the game. */
interface PlatformIcon {
  /** Its function: its red point follows that one's. */
  key?: number;
  /** Empty for none. */
  url: string;
  /**
   * Left out, it is drawn as an empty text.
   */
  title?: string;
  click: () => void;
  /** Where no function tells. */
  rp?: boolean;
}

interface Offer extends PlatformIcon {
  /**
   * Used only to filter the list; drawing a cell doesn't look at it.
   */
  isOffered: boolean;
}

/** A window of the week in which a video channel is on: weekdays from Sunday = 0, and "h:mm-h:mm". */
interface VideoChannel {
  day: readonly number[];
  time: string;
  icon: string;
  rp?: boolean;
  url?: string;
}

const LOBBY_CARD = 1802;
const RUNNER = 13002;
/**
 * A key into the global table, where the needed VIP level is found; it isn't the level itself.
 */
const SERVICE_LEVEL = 1031001;

/** The row below the player's head: what the platform offers on which the game runs. */
export class PlatformIcons {
  private tip: BlueHoverTips | undefined;
  private hover: HoverEvent | undefined;

  constructor(
    private readonly view: HeaderView,
    private readonly page: Component,
  ) {}

  setQQGameIcon(): void {
    const { m_icons: list } = this.view.m_leftTopCom;
    list.rows<PlatformIcon>((icon, cell) => this.onTopIconRender(icon, cell as PlatformIconView));
    // A cell may show another icon from now on, whose red point is another one.
    for (const { key } of list.items as readonly PlatformIcon[])
      if (key) MainRedPointSystem.Instance.removeRegRedPoint(key);
    // The old keys are read from `list.items` above, so the assignment has to come after that
    // loop.
    list.items = offers().filter(offer => offer.isOffered);
    list.fitToRows();
  }

  private onTopIconRender({ key, url, title, click, rp }: PlatformIcon, cell: PlatformIconView): void {
    // An empty url stays empty and isn't made into a path.
    cell.m_icon.url = url && ResPath.getMainIcon(url);
    cell.m_title.text = title ?? '';
    addButtonEffects(cell, 1);
    onTap(cell, click);
    // An icon with a key leaves its red point to the red point system. One without a key gets its
    // fixed `rp`, or none, which also clears what the cell showed before.
    if (key) {
      MainRedPointSystem.Instance.regRedPoint(key, cell.m_rp);
      if (key === LOBBY_CARD) this.explain(cell);
    } else cell.m_rp.visible = rp ?? false;
  }

  /** Tells on hover what the platform's card brings. */
  private explain(cell: Component): void {
    // The row is drawn again often; while the hover still has its target no second one is added.
    // The tip is made once and kept, while a hover that has lost its target is replaced.
    if (this.hover?.hasTarget) return;
    const tip = (this.tip ??= new BlueHoverTips());
    tip.setParent(this.page);
    tip.setInfo(lang('qd0014'), lang('qd0013'));
    this.hover = new HoverEvent(cell);
    this.hover.hoverEvt = () => tip.show();
    this.hover.changeEvt = () => tip.hide();
  }
}

/**
 * Makes settings comparable as text: 1 and '1' both give '1', and a missing one gives ''.
 */
const setting = (value: unknown) => String(value ?? '');

/** An icon that does what the button of a function does. */
const ofFunction = (key: number, url: string, isOffered: boolean): Offer => ({
  key,
  url,
  title: getFuncName(key),
  click: () => onClickButton(key),
  isOffered,
});
/** One that calls the native shell. */
const ofShell = (operation: string, url: string, title: string, click: () => void): Offer => ({
  url,
  title,
  click,
  isOffered: SDKOperate.hasSDKMethod(operation),
});

/**
 * Every entry is built at each call, whether it is offered or not, so the data read here has to
 * bear missing settings.
 */
function offers(): Offer[] {
  const { q_vip_service, rechargeMoney } = services.data.CharactorNode;
  const { vipLv } = services.data.CharactorInfo;
  // '1' offers both community icons, '2' only the first and '3' only the second, which asks for
  // the VIP level as well.
  const community = setting(cfg.enableFBDiscord);
  const isDiscordOpen = vipLv >= GlobalProto.Instance.getValueByNumber(SERVICE_LEVEL);
  // Kept apart because the shell's method alone isn't enough: the entry below spreads it and then
  // overrides `isOffered` with further conditions. The override has to stand after the spread.
  const customers = ofShell('SdkCustomer', 'zjm_icon_lxkf', getFuncName(1820), () =>
    SDKOperate._callSDK('SdkCustomer'),
  );
  const bigPlayers = (cfg.bigPlayerParam ?? {}) as { enable?: unknown };
  return [
    ofFunction(1801, 'zjm_icon_q', GameConfig.isQQGame),
    ofFunction(LOBBY_CARD, 'zjm_icon_l', GameConfig.isQQGame),
    ofFunction(1803, 'zjm_icon_tx', GameConfig.IS_QQ_MINIGAME && GameConfig.enableQQPack),
    ofFunction(1805, 'zjm_icon_tx', GameConfig.isHCChannel && funcHasOpen(1805)),
    ofFunction(1810, 'icon_fbfans_zjm_84', ['1', '2'].includes(community)),
    ofFunction(1817, 'zjm_icon_jqyl', funcHasOpen(1817)),
    ofFunction(1811, 'icon_gbyqh', ['1', '3'].includes(community) && isDiscordOpen),
    ofFunction(14004, 'icon_gbyqh1', funcHasOpen(14004)),
    ofFunction(1816, 'icon_gbyqh', !!q_vip_service && (rechargeMoney ?? 0) >= q_vip_service.q_need_recharge),
    ofShell('SdkOpenMainForum', setting(cfg.mainCafeIcon), lang('qd0045'), () =>
      SDKOperate._callSDK('SdkOpenMainForum'),
    ),
    ofShell('SdkOpenTunvGift', 'zjm_tunv_gift', '', SDKOperate.openTunv),
    {
      ...customers,
      isOffered: customers.isOffered && setting(cfg.auditState) === '0' && funcHasOpen(1820),
    },
    {
      url: 'icon_tjzm_84',
      title: '',
      click: openSaveDeskGuideDlg,
      isOffered: setting(cfg.addDeskType) === '1' && funcHasOpen(13003),
    },
    {
      url: 'icon_360',
      title: '',
      click: openBigPlayer360Dlg,
      isOffered: setting(bigPlayers.enable) === '1' && funcHasOpen(13004),
    },
    {
      url: 'zjm_icon_tccw',
      title: getFuncName(RUNNER),
      click: () => openBreakThrough(),
      isOffered: funcHasOpen(RUNNER),
    },
    ...videoChannel(),
  ];
}

/**
 * Tells whether a channel is configured at all, even outside its hours, when the row has no icon
 * for it.
 */
export const hasVideoChannel = (): boolean => !!cfg.videoChannelParam;

/**
 * Gives a list of none or one, so that the caller can spread it without a check.
 */
function videoChannel(): Offer[] {
  const channel = cfg.videoChannelParam as VideoChannel | undefined;
  if (!channel) return [];
  const { day, time, icon, rp = false, url = '' } = channel;
  return [{ url: icon, rp, click: () => SDKOperate.OpenURL(url, true), isOffered: isOnNow(day, time) }];
}

/** By the server's clock. The last minute counts until its first second. */
function isOnNow(days: readonly number[], time: string): boolean {
  const now = GameUtils.SrvZoneTimeMs;
  // Both times are laid on the server's current day: "9:30-22:00" becomes the day's begin plus 9
  // hours 30 minutes, and plus 22 hours. A window therefore has to begin and end on the same day.
  const [from, to] = time.split('-').map(clockTime => {
    const [hours, minutes] = clockTime.split(':').map(Number);
    return dayBegin(now) + hours * HOUR + minutes * MINUTE;
  });
  // Weekdays may come as texts, hence the conversion. Both ends belong to the window, so 22:00
  // exactly still counts, and a millisecond later doesn't.
  return days.map(Number).includes(plainClock(now).weekday) && from <= now && now <= to;
}
