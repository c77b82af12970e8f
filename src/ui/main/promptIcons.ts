/*
 * Fills the two icon rows that point the player to something waiting, and keeps them up to date. A
 * request is put off by the clock; one pass then gathers the prompts, drops those not due, fills
 * both lists, has the page place what follows and, a frame later, puts hearts on at most one icon
 * per row. A text made from the prompts of that pass is kept, so that a later comparison can tell
 * whether a new pass is needed. The share count comes from the server after its icon is drawn and
 * goes straight to the badge.
 */
import { askServer } from '../../core/orders';
import { UI3DScene } from '../../d3/ui/ui3DScene';
import { funcHasOpen } from '../../data/config/qFuncopenProtoManger';
import { cfg } from '../../framework/cfg';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { clock } from '../../platform/clock';
import { ReqShareInfoMsg, ResShareInfoMsg } from '../../protocol/share';
import { openBattleRoyale } from '../common/battleRoyale/entry';
import { reminders } from '../common/notices/reminders';
import { addButtonEffects, onTap } from '../framework/buttonEffects';
import type { MainView, PromptIconView } from './mainView';
import type { PageState } from './pageState';

/** What calls the player's attention to something that waits. */
interface Prompt {
  /**
   * Names the icon and stands in the text compared for changes, so each prompt needs its own.
   */
  kind: number;
  /**
   * Selects the picture. Unlike the kind it may repeat: both app offers use the same one.
   */
  picture: number;
  /** How much waits. A badge without a number tells only that something does. */
  badge: () => number;
  hasNumber?: boolean;
  /** Hearts fly around it. */
  shines?: boolean;
  /**
   * Settled when the prompt is made, whereas the badge is counted anew at each call.
   */
  isShown: boolean;
  click: () => void;
}

type PromptRow = MainView['m_downs' | 'm_down_tops'];

const GuessTip = { betting: 2001, fighting: 2002 } as const;
const SHARE_PROMPT = 1;
const SHARE = 1201;
const PEAK = 1705;
const GUILD_BOSS = 144;
const APP = 1818;
const APP_DOWNLOAD = 1819;

interface AppOffer {
  icon?: string;
  iconEff?: boolean;
}

/** The two rows of icons beside the small ones. They show only while something waits. */
export class PromptIcons {
  /** The place of the icon with hearts in its row, or -1. */
  downloadEffIndex1 = -1;
  downloadEffIndex2 = -1;
  /**
   * One scene for each row, made when an icon there first shines and reused afterwards.
   */
  private readonly hearts = new Map<PromptRow, UI3DScene>();
  /** The rewards for sharing, as the server has told them last. */
  private shares = 0;
  /** What both rows tell. */
  private told = '';

  constructor(
    private readonly view: MainView,
    private readonly page: PageState,
  ) {
    // Only the count is reset here; the rows take it up when they are next built.
    MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, this, () => {
      this.shares = 0;
    });
  }

  /** Builds both rows anew, once a frame however often it is asked. */
  refreshDowns(): void {
    clock.callLater(this, this.build);
  }

  private build(): void {
    // The page may have been disposed of between the request and this delayed call.
    if (this.page.isDispose) return;
    const [offers, reminders] = this.prompts();
    // Taken before the rows are drawn, so a share count that changes with the server's answer
    // differs from it, and the next `follow()` asks for another build.
    this.told = tellingOf([offers, reminders]);
    this.downloadEffIndex1 = this.fill(this.view.m_down_tops, offers);
    this.downloadEffIndex2 = this.fill(this.view.m_downs, reminders);
    this.page.setIconsPosY();
    clock.frameOnce(1, this, this.setDownloadEffect);
  }

  /** What waits may go without a word: a friend's devil falls, a reminder was declined for a day that is over. */
  follow(): void {
    // Two packets that become one change `3,2,undefined` into `3,1,undefined`, which is enough to
    // rebuild both rows.
    if (tellingOf(this.prompts()) !== this.told) this.refreshDowns();
  }

  private prompts(): readonly [offers: Prompt[], reminders: Prompt[]] {
    // In the other modes both rows are emptied, not left as they were.
    if (this.page.m_Type !== 0) return [[], []];
    const isShown = (prompt: Prompt) => prompt.isShown;
    return [this.appOffers().filter(isShown), this.reminders().filter(isShown)];
  }

  /** Tells the place of the icon that shines. */
  private fill(list: PromptRow, shown: readonly Prompt[]): number {
    list.rows<Prompt>((prompt, icon) => this._renderDowns(prompt, icon as PromptIconView));
    list.items = shown;
    list.fitToRows();
    // Of several shining prompts the last one counts: plain, shining, shining gives 2, and none
    // gives -1.
    return shown.findLastIndex(prompt => prompt.shines);
  }

  private _renderDowns(prompt: Prompt, icon: PromptIconView): void {
    icon.name = `prompt${prompt.kind}`;
    icon.m_type.selectedIndex = prompt.picture;
    this._setIconPoint(icon, prompt.badge(), prompt.hasNumber);
    if (prompt.kind === SHARE_PROMPT) {
      // Each drawing of this icon asks again. Until the answer comes, the badge shows the count
      // known last.
      askForShares(icon, count => {
        this.shares = count;
        this._setIconPoint(icon, count);
      });
    }
    addButtonEffects(icon, 1);
    onTap(icon, prompt.click);
  }

  /**
   * An undefined `hasNumber` falls back to true, so only prompts that say false get a badge
   * without text. A count of 0 hides both badge and text.
   */
  private _setIconPoint({ m_n1: badge, m_n2: text }: PromptIconView, count: number, hasNumber = true): void {
    badge.visible = text.visible = count > 0;
    text.text = hasNumber ? String(count) : '';
  }

  private reminders(): Prompt[] {
    const { topGuess, GuildNode, BossNode, DevilNode, BattleRoyaleNode } = services.data;
    // Here `reminders` is the imported object, not this method, which is reached through `this`.
    const mayGuess = reminders.canNotifyPeakTip && funcHasOpen(PEAK);
    // Both guesses compare the same tip type with different values, so at most one of them shows.
    const guess = (kind: number, picture: number, tip: number): Prompt => ({
      kind,
      picture,
      badge: () => 1,
      hasNumber: false,
      isShown: mayGuess && topGuess.tipType === tip,
      click: reminders.NotifyPeakDialog,
    });
    const packets = GuildNode.canGetPkgs;
    const royale = BattleRoyaleNode.getData();
    return [
      guess(4, 4, GuessTip.betting),
      guess(7, 6, GuessTip.fighting),
      {
        kind: 3,
        picture: 3,
        badge: () => packets.length,
        isShown: packets.length > 0,
        click: () => reminders.NotifyRedPkgDialog(packets[0]),
      },
      {
        kind: 2,
        picture: 2,
        badge: () => BossNode.bossTipNum,
        isShown: reminders.canNotifyGuildBossTip && funcHasOpen(GUILD_BOSS) && BossNode.bossTipNum > 0,
        click: reminders.NotifyGuildBossTipDialog,
      },
      {
        kind: 0,
        picture: 0,
        badge: () => DevilNode.askFriendDataLen,
        isShown: reminders.canNotifyFriendDevilCall && DevilNode.askFriendDataLen > 0,
        click: () => DevilNode.askFriendTrigger(),
      },
      {
        kind: SHARE_PROMPT,
        picture: 1,
        badge: () => this.shares,
        isShown: funcHasOpen(SHARE),
        click: () => this.page.onClickButton(SHARE),
      },
      {
        kind: 8,
        picture: 8,
        badge: () => 0,
        shines: royale.isShowEnterEff,
        isShown: royale.isShowEnter,
        click: () => openBattleRoyale(),
      },
    ];
  }

  /** The game as an app of its own. */
  private appOffers(): Prompt[] {
    // Without the setting both values are undefined, which gives picture 5 and no hearts.
    const { icon, iconEff } = (cfg.appDownLoadParam ?? {}) as AppOffer;
    // The place in this list sets the kind: `APP` becomes 5 and `APP_DOWNLOAD` 6.
    return [APP, APP_DOWNLOAD].map((id, i) => ({
      kind: 5 + i,
      picture: icon === 'zjm_icon_wdxz' ? 7 : 5,
      badge: () => (services.data.RPData.hasRP(id) ? 1 : 0),
      shines: iconEff === true,
      isShown: funcHasOpen(id),
      click: () => this.page.onClickButton(id),
    }));
  }

  setDownloadEffect(): void {
    this.showHearts(this.view.m_down_tops, this.downloadEffIndex1);
    this.showHearts(this.view.m_downs, this.downloadEffIndex2);
  }

  private showHearts(row: PromptRow, index: number): void {
    const known = this.hearts.get(row);
    const icon = row.rowOf(index);
    // With no icon at that place the hearts go, but the scene stays in the map for the next time.
    if (!icon) {
      known?.clearEffect();
      return;
    }
    const scene = known ?? new UI3DScene(this.view.m_n364);
    this.hearts.set(row, scene);
    scene.setAutoClear(true);
    // The effect sits at the icon's centre: 80 by 60 gives 40, 30.
    scene.loadEffectWithin('UIEffect_activity_heart2', icon, { x: icon.width / 2, y: icon.height / 2 });
  }
}

const tellingOf = (rows: readonly (readonly Prompt[])[]): string =>
  rows
    .flat()
    .map(({ kind, badge, shines }) => `${kind},${badge()},${shines}`)
    .join(';');

/** The icon may stand for something else when the answer comes. */
function askForShares(icon: PromptIconView, tell: (count: number) => void): void {
  // An icon drawn for another prompt meanwhile is no longer called `prompt1`, and the late answer
  // is dropped.
  const { name } = icon;
  askServer(icon, new ReqShareInfoMsg(), ResShareInfoMsg, ({ setTopState }) => {
    if (icon.isOnStage && icon.name === name) tell(setTopState === 0 ? 1 : 0);
  });
}
