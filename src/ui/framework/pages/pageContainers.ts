/*
 * Fits the screens of single features into hosted pages, mostly through small hooks. One hook
 * turns a tab number into a screen's name, others choose the tab to begin with and the picture
 * behind it, and a last one hands the tab its data. That last step also learns whether the tab is
 * just opening, and several pages pass different data then than on later calls. The data is the
 * page's own display value, its arguments, or a server's reply. A tab number of -1 means that no
 * tab is chosen.
 */
import { ResPath } from '../../../core/resPath';
import { WordBossProtoManager } from '../../../data/config/copies/wordBossProtoManager';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { ReqVipInfosMsg } from '../../../protocol/recharge';
import { ReqRelationListMsg } from '../../../protocol/relations';
import { ReqWorldBossPanelInfoMsg, ResWorldBossPanelInfoMsg } from '../../../protocol/worldBoss';
import { openGodInfoPage } from '../../common/gods/godDialogs';
import type { Composite } from '../composite';
import { getPageArgsVO } from '../descriptors';
import type { PageArgsVO } from '../pageArgs';
import { numberIn } from '../screenArgs';
import { PageComposite } from './pageComposite';
import { TabbedPage } from './tabbedPage';

// The pages of the common frame that show screens of features. Most only name their tabs.

const parchment = () => ResPath.getBgUrlByName('tujian_bg1');

export class Page_Abyss extends TabbedPage {
  protected tabName = () => 'AbyssPanel';
  /**
   * Begins with tab 0 whatever tab the arguments ask for.
   */
  protected override startTab = () => 0;
}

export class Page_AirShip extends TabbedPage {
  protected tabName = (index: number) =>
    ['GodExtract', 'GodReset', 'GodShiftPage', 'GodInheritPage', 'GodBackPage'][index];

  /**
   * Tab 0 and numbers outside the list give an empty string. The picture of tab 1 is a bare file
   * name, while those of 2 to 4 carry the common path.
   */
  protected override background(index: number): string {
    const common = ResPath.CommonUIPath;
    const pictures = ['', 'reset_bg.png', `${common}zy_bg.jpg`, `${common}cc_bg.jpg`, `${common}ht_bg.jpg`];
    return pictures[index] ?? '';
  }

  /**
   * The tab learns its number only when it opens. On later calls the second argument is absent, so
   * a screen used here has to keep the number itself.
   */
  protected override feed(tab: Composite, _args: PageArgsVO | null, index: number, opens: boolean): void {
    if (opens) tab.performDisplay(this.display, index);
    else tab.performDisplay(this.display);
  }
}

export class Page_ArenaCmd extends TabbedPage {
  protected tabName = () => 'ArenaMain';
  protected override startTab = () => 0;
  protected override background = () => undefined;
  protected override feed(tab: Composite, args: PageArgsVO | null): void {
    tab.performDisplay(args);
  }
}

export class Page_BagCmd extends TabbedPage {
  protected tabName = () => 'BagPage';
  protected override tabKey = () => 0;
  protected override startTab = () => 0;
  protected override background = parchment;
  /**
   * An opening tab is filled at once, a later refresh waits for the next frame. Neither passes
   * data, so the screen has to find its own.
   */
  protected override feed(tab: Composite, _args: PageArgsVO | null, _index: number, opens: boolean): void {
    if (opens) tab.performDisplay();
    else this.nextFrame(() => tab.performDisplay());
  }
}

export class Page_BossCopy extends TabbedPage {
  protected tabName = (index: number) => ['WorldBoss'][index];

  /** The player's challenges are asked for at each opening, when the tab is there to hear of them. */
  protected override feed(tab: Composite, _args: PageArgsVO | null, _index: number, opens: boolean): void {
    // Later calls neither ask again nor redraw the tab; its data comes only with the reply to the
    // request made on opening.
    if (!opens) return;
    // The numbers asked for are positions counted from 1, not keys read from the rows: three rows
    // give 1, 2, 3. This relies on the bosses being numbered without gaps.
    const qids = WordBossProtoManager.Instance.Protos.values().map((_, i) => i + 1);
    this.request(new ReqWorldBossPanelInfoMsg({ qids }), ResWorldBossPanelInfoMsg, reply =>
      tab.performDisplay(reply),
    );
  }
}

export class Page_DailyCopyCmd extends TabbedPage {
  protected tabName = (index: number) => ['DailyCopyCmd', 'MainMine', 'SacrificeMain', 'CorpsMain'][index];
  protected override background = (index: number) => (index === 1 ? ResPath.getBgUrlByName('ck_bg') : '');
  protected override feed(tab: Composite): void {
    tab.performDisplay(this.display);
  }
}

/** Begins with the tab that was asked for, and shows none when there is no such tab. */
const oneOf = (tabs: number) => (args: PageArgsVO | null) => {
  // Without arguments or a number the first tab is meant. With two tabs, 1 stays 1 and 2 becomes
  // -1. Only the upper end is checked, so a negative number passes through unchanged.
  const tab = args?.openFootIndex ?? 0;
  return tab < tabs ? tab : -1;
};

export class Page_ElementStar extends TabbedPage {
  protected tabName = (index: number) => ['YSZHPage', 'GodExchange'][index];
  protected override startTab = oneOf(2);
  protected override background = parchment;
  protected override feed(tab: Composite): void {
    tab.performDisplay(this.display);
  }
}

export class Page_GatherSoulGodStatue extends TabbedPage {
  protected tabName = () => 'GatherSoulGodStatue';
  protected override startTab = oneOf(1);
  protected override feed(tab: Composite): void {
    tab.performDisplay(this.display);
  }
}

export class Page_GodCmd extends TabbedPage {
  /** The first two are one class, which learns from the number what it is. */
  protected tabName = (index: number) =>
    ['GodCards', 'GodCards', 'GodFate', 'SkinIntroduce', 'GodEditor'][index];
  /**
   * The arguments go along only on opening. Later calls pass null, so a refresh doesn't repeat
   * what a link once asked for.
   */
  protected override feed(tab: Composite, args: PageArgsVO | null, index: number, opens: boolean): void {
    tab.performDisplay(this.display, index, opens ? args : null);
  }
}

/** A hero's page is a dialog. A link that names it as a page, with one of its tabs, is handed on. */
export class Page_GodInfoCmd extends PageComposite {
  /**
   * No tab is made here. Both steps wait for the next frame, and the message to close the page
   * goes out before the dialog opens.
   */
  override performDisplay(_data?: unknown, args?: PageArgsVO | null): void {
    this.nextFrame(() => {
      this.sendUIMsg(UIMsgType.closePage);
      openGodInfoPage(args?.openFootIndex);
    });
  }
}

/**
 * The place of the shop in the list of tab names below. If that list is reordered, this number has
 * to follow, or another screen is fed the shop's arguments.
 */
const guildShop = 4;
const guildShopType = 3;

export class Page_GuildCmd extends TabbedPage {
  protected override readonly fillsAtOnce = true;
  /**
   * A number outside the list, such as -1 or 7, falls back to the guild's first screen.
   */
  protected tabName = (index: number) =>
    ['GuildPageCtrl', 'GuildBossPage', 'GuildSkills', 'GuildAssGods', 'Shop'][index] ?? 'GuildPageCtrl';
  protected override background = (index: number) =>
    index === 3 ? `${ResPath.CommonUIPath}zhanmeng_tu3.jpg` : '';

  /**
   * The shop takes a page and a tab inside it instead of the display value. Both are looked up by
   * shop type, and are undefined when the lookup finds nothing.
   */
  protected override feed(tab: Composite, args: PageArgsVO | null, index: number): void {
    if (index !== guildShop) {
      tab.performDisplay(this.display, args);
      return;
    }
    const place = ModeTextProtoManager.Instance.get_shop_page_tag(guildShopType);
    tab.performDisplay(place?.page, place?.tagIndex, place?.tagIndex);
  }
}

export class Page_Pantheon extends TabbedPage {
  protected tabName = () => 'Pantheon';
  protected override feed(tab: Composite, _args: PageArgsVO | null, index: number, opens: boolean): void {
    if (opens) tab.performDisplay(this.display, index);
    else tab.performDisplay(this.display);
  }
}

/** One ranking serves every tab; it is told by the arguments which. */
export class Page_Rank extends TabbedPage {
  protected tabName = () => 'RankPage';
  protected override tabKey = () => 0;
  protected override opensAnew = () => true;
  protected override startTab = (args: PageArgsVO | null) => args?.openFootIndex ?? 0;
  /**
   * Arguments are made up when none came, with -1 raised to 0 for them. On opening, the tab's
   * number is written into the arguments, even those of the caller: a request for tab 2 that opens
   * tab 4 then says 4. The shared ranking reads its tab from there.
   */
  protected override feed(tab: Composite, args: PageArgsVO | null, index: number, opens: boolean): void {
    const own = args ?? getPageArgsVO(false, Math.max(index, 0));
    if (opens) own.openFootIndex = index;
    tab.performDisplay(own);
  }
}

export class Page_SetCmd extends TabbedPage {
  protected tabName = () => 'SetPage';
  protected override startTab = () => 0;
  protected override background = () => null;
  protected override feed(tab: Composite): void {
    tab.performDisplay(this.display);
  }
}

/** What the page asks of the shop: the tab inside it that is open. */
interface ShopTab {
  readonly tagIndex?: number;
}

/** One shop serves every tab. The arguments carry the tab inside it. */
export class Page_ShopCmd extends TabbedPage {
  protected override readonly fillsAtOnce = true;
  protected tabName = () => 'Shop';
  protected override tabKey = () => 0;
  protected override background = () => undefined;

  /**
   * Moving from one shown tab to another drops the inner tab that the arguments name, and this has
   * to happen before they are passed on. Going from 0 to 2 with 3 in the arguments leaves 0; a
   * first opening, from -1 to 2, keeps the 3. The caller's object is changed.
   */
  override changePage(index: number, args: PageArgsVO | null = null): void {
    if (args && this._currentIndex >= 0 && this._currentIndex !== index) args.args = 0;
    super.changePage(index, args);
  }

  /**
   * On opening, the arguments decide the inner tab. Later the one already open is kept: with 2
   * open and 3 wanted, 2 stays. An open tab of 0 counts like none, so there the wanted 3 is used.
   */
  protected override feed(tab: Composite, args: PageArgsVO | null, index: number, opens: boolean): void {
    const wanted = numberIn(args?.args) ?? 0;
    const current = (tab as Composite & ShopTab).tagIndex;
    const page = opens ? index : this.startTab(args);
    tab.performDisplay(page, opens ? wanted : current || wanted, undefined, args);
  }
}

const friends = 1;

export class Page_SocityCmd extends TabbedPage {
  protected tabName = (index: number) => ['PageSoci', 'SociEmail'][index];
  protected override startTab = oneOf(2);

  override getPage(index: number): Composite | undefined {
    // Has to be read before the tab is fetched, since fetching may store it and it would no longer
    // look new.
    const isNew = !this._pages.get(index);
    const tab = super.getPage(index);
    // Either tab, when first made, asks for the friends if their list is missing or empty. The tab
    // is returned without waiting for the answer.
    if (tab && isNew && !services.data.getSociDataByType(friends)?.size) {
      H5Console.log('the list of friends is asked for');
      this.MsgDispatcher.sendNetData(new ReqRelationListMsg());
    }
    return tab;
  }
  protected override feed(tab: Composite): void {
    tab.performDisplay(this.display);
  }
}

export class Page_VipCmd extends TabbedPage {
  protected tabName = (index: number) => ['ReczhargePage', 'VipPage'][index];
  /**
   * Unlike the pages with a fixed count of tabs, this one passes on any number asked for, and
   * begins with no tab when none is named.
   */
  protected override startTab = (args: PageArgsVO | null) => args?.openFootIndex ?? -1;

  /**
   * The request goes out once as the page is set up, not with each change of tab.
   */
  override init(): void {
    super.init();
    this.MsgDispatcher.sendNetData(new ReqVipInfosMsg());
  }
  protected override background(index: number): string {
    const picture = ['vip_tu1', 'vip_tu4', 'chongzhi_tu2'][index];
    return picture ? ResPath.UIPath + picture + ResPath.FileType[1] : '';
  }
}

export class Page_onlineBenefit extends TabbedPage {
  protected tabName = () => 'simplewelfare';
  protected override startTab = () => 0;
  protected override background = parchment;

  /**
   * Asking again for the tab already shown sends the background once more, before the usual change
   * runs. On a first opening the current number is -1, so nothing extra is sent.
   */
  override changePage(index: number, args: PageArgsVO | null = null): void {
    if (index === this._currentIndex)
      this.sendUIMsg(UIMsgType.background, this.background(), { AniBg: true });
    super.changePage(index, args);
  }
}
