/*
 * Fills the short icon column of the main page and draws the badge of each icon. A request is put
 * off by the clock; the build then works out which kinds are shown, hands them to the list, and
 * has the page place what follows. The kind number ties everything together: it selects the
 * picture, the badge rule and the action of a tap, so the tables here must agree on it.
 */
import { playButtonSound } from '../../core/soundType';
import { tutorial } from '../../core/tutorial';
import { funcHasOpen } from '../../data/config/qFuncopenProtoManger';
import { Channel } from '../../data/nodes/society/chatChannel';
import { RelationType } from '../../data/nodes/society/relationInfo';
import { PageUIType } from '../../framework/pageUIType';
import { services } from '../../framework/services';
import { GameUtils } from '../../framework/utils/gameUtils';
import { lang } from '../../framework/utils/lang';
import { split, toNumber } from '../../framework/utils/text';
import { clock } from '../../platform/clock';
import { addButtonEffects, onTap } from '../framework/buttonEffects';
import { neighbours } from '../framework/neighbours';
import { openPage } from '../framework/openPage';
import { link_Click } from '../framework/utils/links';
import { setBrowsScreenRight } from '../framework/utils/placing';
import { borrowers } from './mainPageApi';
import type { LittleIconView, MainView } from './mainView';
import { GameNoticeMgr } from './notices/gameNoticeMgr';
import type { PageState } from './pageState';

/**
 * These numbers also select the icon's picture, so they can't be renumbered freely.
 */
const Kind = { chat: 0, mail: 1, friends: 2, rankings: 5, notices: 6 } as const;

/** The functions behind the icons, in the order in which these stand. */
const functions: readonly (readonly [kind: number, functionId: number])[] = [
  [Kind.rankings, 131],
  [Kind.chat, 104],
  [Kind.friends, 145],
  [Kind.mail, 108],
];

/**
 * Either a number above 0 or the flag makes the badge visible; the flag alone leaves it without a
 * figure.
 */
interface Badge {
  number?: number;
  flag?: boolean;
}

/**
 * Notices have no entry, and drawing them falls back to a hidden badge.
 */
const badges: Readonly<Record<number, () => Badge>> = {
  [Kind.chat]: () => ({ number: unreadLines() }),
  [Kind.mail]: () => ({ flag: services.data.MailNode.MailNum > 0 }),
  [Kind.friends]: () => ({
    number: services.data.getSociDataByType(RelationType.applications)?.size ?? 0,
    flag: services.data.RPData.hasRP(1450),
  }),
  [Kind.rankings]: () => ({ flag: services.data.RPData.hasRP(131) }),
};

const openSociety = (tab: number) => openPage(PageUIType.society, tab);
const clicks: Readonly<Record<number, () => void>> = {
  [Kind.chat]: () => neighbours.mainPage?.showChatPanel(true),
  [Kind.mail]: () => openSociety(1),
  [Kind.friends]: () => {
    tutorial.guide?.triggerGuideByCodeModel(100012);
    openSociety(0);
  },
  [Kind.rankings]: () => link_Click('Panel_131'),
  [Kind.notices]: () => GameNoticeMgr.Inst.showNotice(true),
};

/** The short column above the footer: chat, mail, friends, rankings, notices. */
export class SmallIcons {
  /**
   * The kinds of the last build, in the order of the list.
   */
  ltIcons: readonly number[] = [];

  constructor(
    private readonly view: MainView,
    private readonly page: PageState,
  ) {
    view.m_littleIcons.rows<number>((kind, icon) => this._onLittleIconRender(kind, icon as LittleIconView));
  }

  /** Builds the column anew, once a frame however often it is asked. */
  FreshLittleIcons(): void {
    clock.callLater(this, this.build);
  }

  private build(): void {
    // This runs later than the request, and the page may be gone by then.
    if (this.page.isDispose) return;
    const { m_littleIcons: list, m_right } = this.view;
    this.ltIcons = this.shownKinds();
    list.items = this.ltIcons;
    list.fitToRows();
    this.page.setIconsPosY();
    setBrowsScreenRight(list, -21);
    setBrowsScreenRight(m_right);
  }

  /**
   * Chat follows a rule of its own: it stays outside the city too, and gives way only to
   * `ChatShow`. With every function open and `ChatShow` false, the city gives 6, 5, 0, 2, 1, while
   * another mode gives just 0.
   */
  private shownKinds(): number[] {
    const isAway = borrowers.some(borrower => borrower.isShown);
    const isCity = this.page.m_Type === 0 && !isAway;
    const shown = functions
      .filter(([kind, id]) => funcHasOpen(id) && (kind === Kind.chat ? !GameUtils.ChatShow : isCity))
      .map(([kind]) => kind);
    return isCity && GameNoticeMgr.isOpenFun ? [Kind.notices, ...shown] : shown;
  }

  private _onLittleIconRender(kind: number, icon: LittleIconView): void {
    icon.name = `smallIcon${kind}`;
    icon.m_type.selectedIndex = kind;
    const { number = 0, flag = false } = badges[kind]?.() ?? {};
    const { m_n1: badge, m_n2: text } = icon;
    badge.visible = number > 0 || flag;
    text.visible = badge.visible && kind !== Kind.chat;
    // 120 unread become `99+`, 7 become `7`, and 0 with a flag leaves the text empty.
    text.text = number > 99 ? '99+' : number > 0 ? String(number) : '';
    // Must follow the text, whose new width it measures: 25 gives 28, while an empty text keeps
    // the least width of 22.
    badge.width = Math.max(22, text.textWidth + 3);
    addButtonEffects(icon, 1);
    onTap(icon, () => {
      playButtonSound();
      clicks[kind]?.();
    });
  }
}

/** So many lines for all count as one. */
const publicLines = 50;

/** What the player missed of the chat. */
function unreadLines(): number {
  const { ChatNode } = services.data;
  // The channels come from a language text: the part before the first `|`, cut at `;`, of which
  // the third field counts. `a,b,3;c,d,4|x` would give 3 and 4.
  const channels = split(split(lang('102089'), '|')[0], ';').map(entry => toNumber(split(entry, ',')[2]));
  // Private lines are left out here because they are added one by one below.
  const isCounted = (channel: number) =>
    channel !== Channel.private &&
    channel !== Channel.system &&
    (channel !== Channel.cross || ChatNode.crossChannelSwitch);
  const open = channels
    .filter(isCounted)
    .reduce((sum, channel) => sum + (ChatNode.getChatData(channel)?.unRead.length ?? 0), 0);
  const direct = ChatNode.getChatData(Channel.private)?.unReadprivate ?? new Map<string, number>();
  // The public lines are summed before the division, so 30 and 40 in two channels make 1, not 0.
  // Private counts of 2 and 3 bring the total to 6.
  return Math.floor(open / publicLines) + [...direct.values()].reduce((sum, lines) => sum + lines, 0);
}
