/*
 * Holds the data of a finished fight and lays out the window that shows it. `_initServerData`
 * takes over what `readEndPanel` has parsed, the filling methods write single blocks from it, and
 * `stack` then places the visible blocks, the tasks and the buttons. `omitted` links these steps:
 * filling may change it, so `stack` has to run afterwards. `stack` also needs page and header
 * already selected and the block heights final, since it computes the positions from them. The
 * reward list fills some frames later, inside a height set beforehand.
 */
import { ScreenConfig } from '../../../core/screenConfig';
import { playSound, SoundType } from '../../../core/soundType';
import { getUIEffectFail, getUIEffectFinish, getUIEffectVictory } from '../../../d3/res/resourceNames';
import { point3 } from '../../../d3/ui/stageCamera';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { GodProtoManager } from '../../../data/config/gods/godProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GuildBossVideo } from '../../../data/nodes/guild/guildBossVideo';
import type { ModeData } from '../../../data/replays/resultData';
import { getRarityColor, getSpecialStar } from '../../../data/text/godStars';
import type { ShowRecord } from '../../../fight/records';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { getDigits, rich } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { stopTweens, tween } from '../../../platform/tween';
import { GuildSeasonBossDmgRankBean } from '../../../protocol/guildBoss';
import { dialog } from '../../framework/dialog';
import { godItemUI } from '../../framework/icons/heroIcon';
import { listSplitFrameHandler } from '../../framework/utils/listGrowth';
import { WarResultVO } from '../../framework/warResults';
import { type EndPanel, readEndPanel, sortRewards } from './endPanel';
import { BLOCKS, type Block, EffectType, PAGE_BLOCKS, type Part, ResultView } from './resultView';
import { isOwnSide } from './sideFacts';
import { onTaskRender, taskEntries } from './taskRows';

/** The best god of a fight, as far as he is known. */
type MvpData = { godId?: bigint } & Partial<
  Record<'modelId' | 'level' | 'starCnt' | 'skinModelId' | 'reincarnateLv', number>
>;

export const REWARDS_IN_A_ROW = 5;
const REWARD_ROW = 120;
const REWARD_COLUMN = 122;
const REWARD_GAP = 16;
/** More than these are scrolled: the half row shows that. */
const MOST_REWARD_ROWS = 2.5;
const REWARDS_AFTER_FRAMES = 8;
const REWARDS_A_FRAME = 2;
const FADE_TIME = 500;
/** Milliseconds after which the banner comes without its effect. */
const EFFECT_PATIENCE = 1000;
const EFFECT_PLACE = { x: 360, y: 120 };
/**
 * Indexed, like `TITLES`, by the header's number: 0 victory, 1 defeat, 2 finish. The order of both
 * lists has to follow `Header`.
 */
const EFFECTS = [getUIEffectVictory, getUIEffectFail, getUIEffectFinish];
const TITLES = ['resultVictory', 'resultDefeat', 'resultFinish'];
/**
 * `top` is where the first block starts, `gap` separates the blocks, `belowTasks` lies between
 * tasks and buttons, and `foot` stays free beneath the buttons.
 */
const Stack = { top: 262, gap: 24, belowTasks: 17, foot: 84 } as const;
const TASKS_KEY = '16';

/** What the result window shows of a fight. Its pages are chosen, and its buttons served, by `WarResultCmd`. */
export abstract class ResultContent extends dialog(ResultView) {
  isVin = false;
  isClickLeave = false;
  effectType: number = EffectType.defeat;
  protected resultData!: EndPanel['resultData'];
  protected rewards: EndPanel['rewards'] = [];
  protected godsData: EndPanel['godsData'] = [];
  protected dynamiData: EndPanel['dynamiData'] = new Map();
  /** Blocks of the page that this result has nothing for. */
  protected readonly omitted = new Set<Block>();
  protected shown = new WarResultVO();
  private topscene: UI3DScene | undefined;

  get warResultVO(): WarResultVO {
    return this.shown;
  }

  get curResultType(): number {
    return this.ui.page.selectedIndex;
  }

  protected get others(): ModeData {
    return modeDataOf(this.shown);
  }

  /**
   * A missing key and a text that is no number both give 0, so a caller can't tell them from a
   * real 0.
   */
  getDynamiInfosByKey(key: string): number {
    return Number(this.dynamiData.get(key)) || 0;
  }

  getStringDynamiInfosByKey(key: string): string {
    return this.dynamiData.get(key) ?? '';
  }

  /**
   * `shown` and `isClickLeave` must be set before this runs, because the turning of `isVin`
   * depends on both.
   */
  _initServerData(panel: unknown) {
    Object.assign(this, readEndPanel(panel));
    // Who has left a fight was in it himself. The sides that the result still holds may be those of an earlier one.
    if (!this.isClickLeave && this.standsRight) this.isVin = !this.isVin;
  }

  /** Some end panels tell of the left-hand side, which may be one who has attacked the player. */
  protected get standsRight(): boolean {
    // If an attacker has won and the player is the `target`, the panel's `true` has to become
    // `false` for him.
    const { target, player2 } = this.others;
    return isOwnSide(target ?? player2);
  }

  // rewards and tasks

  get showRewardsTitle(): boolean {
    const { copyType, isVideo } = this.shown;
    if (isVideo && !this.rewards.length) return false;
    // a win on the road always pays, but its end panel may have been lost
    if (copyType === CopyTypeName.sailBoss || copyType === CopyTypeName.copyExped)
      return this.rewards.length > 0;
    if (copyType === CopyTypeName.crossGuildBoss) return !this.rankedDamage;
    return copyType !== CopyTypeName.ladderWar;
  }

  /** The row of the season's ranking whose fight was replayed. */
  protected get rankedDamage(): GuildSeasonBossDmgRankBean | undefined {
    const { data } = this.others;
    const row = data instanceof GuildBossVideo ? data.dmgRecord : undefined;
    return row instanceof GuildSeasonBossDmgRankBean ? row : undefined;
  }

  _showRewardList() {
    const { rewards } = this.ui;
    // Seven rewards take ceil(7 / 5) = 2 rows, 240 - 8 = 232 pixels below the list's top; thirteen
    // would take 3 and are cut to 2.5, which makes 292. Without rewards the `|| 1` keeps one row
    // free for the word that there is nothing.
    const rows = Math.min(Math.ceil(this.rewards.length / REWARDS_IN_A_ROW) || 1, MOST_REWARD_ROWS);
    rewards.height = rewards.m_rewardsList.y + rows * REWARD_ROW - 8;
    rewards.m_rewardsList.numItems = 0;
    const columns = Math.min(this.rewards.length, REWARDS_IN_A_ROW);
    // Centres a short row. A column's 122 pixels include the gap of 16, so three rewards take 366
    // but look 350 wide; half a gap is added to make up for the empty strip at the right end.
    rewards.m_rewardsList.x = (rewards.width - columns * REWARD_COLUMN) / 2 + REWARD_GAP / 2;
    clock.frameOnce(REWARDS_AFTER_FRAMES, this, this.growRewards);
  }

  private growRewards() {
    const { m_rewardsList, m_none } = this.ui.rewards;
    // Sorts the array in place, and before the list grows, so that the rows are made in the final
    // order.
    sortRewards(this.rewards, this.shown.copyType);
    m_rewardsList.visible = false;
    listSplitFrameHandler(m_rewardsList, false, this.rewards.length, REWARDS_A_FRAME, () => {
      m_rewardsList.visible = true;
    });
    m_none.text = !this.rewards.length && this.showRewardsTitle ? lang('nothing') : '';
  }

  showTask() {
    const { tasks } = this.ui;
    const entries = taskEntries(this.getStringDynamiInfosByKey(TASKS_KEY));
    // The renderer keeps this call's entries, so it has to be replaced together with the number of
    // rows.
    tasks.itemRenderer = (index, row) => onTaskRender(entries, index, row);
    tasks.numItems = entries.length;
    tasks.visible = entries.length > 0;
  }

  // the best god

  /** A borrowed god is found in the damage rows only. */
  protected showMVPGodInfo() {
    const id = this.getStringDynamiInfosByKey('mvpGodId');
    // `BigInt` throws on text that is no whole number, hence the test beforehand; anything else
    // counts as 0n.
    const godId = /^-?\d+$/.test(id) ? BigInt(id) : 0n;
    // The fight data is either one list of rows or a list for each of several fights; `flat`
    // brings both to one list.
    const rows = ((this.shown.clientFightData ?? []) as (ShowRecord | ShowRecord[])[]).flat();
    const god =
      rows.find(row => row.godID === godId)?.godInfo ?? GodDataCtrl.Instance.getGodInfoByGodId(godId);
    if (!god?.modelId) return;
    // Takes back an earlier omission now that a god is known. On the returns above, `omitted`
    // stays as it was.
    this.omitted.delete('mvp');
    this.onGodHandler(this.ui.mvp, god);
  }

  onGodHandler(row: Part<'Mvp'>, god: MvpData) {
    const { godId = 0n, modelId = 0, level = 0, starCnt = 0, skinModelId = 0, reincarnateLv = 0 } = god;
    const [damage, rank, all] = ['mvpGodDmg', 'mvpGodRank', 'allDmg'].map(key =>
      this.getDynamiInfosByKey(key),
    );
    // In hundredths of a percent, rounded down: 1 of 3 gives 3333, that is 33.33%. A total of 0
    // gives 0 instead of a division by zero.
    const share = all ? Math.floor((10000 * damage) / all) : 0;
    const model = GodProtoManager.Instance.getProto_god(modelId);
    const ownerId = services.data.CharactorInfo.personId;
    godItemUI(row.m_icon, { modelId, godId, ownerId, level, starCnt, skinModelId, reincarnateLv });
    row.m_label.text = lang('resultMvp');
    row.m_godName.text = model?.q_name ?? '';
    row.m_godName.color = getRarityColor(getSpecialStar(modelId, starCnt));
    row.m_rank.html = lang('mvpRank', rich(warpColorStr(GlobalConst.DEEP_GREEN, rank)));
    row.m_rank.visible = row.m_rankBg.visible = rank > 0;
    row.m_damage.text = `${damage}（${getDigits(share)}%）`;
  }

  // the whole

  /** Puts the blocks of the page below one another, then the tasks and the buttons, and fits the window to them. */
  protected stack() {
    const { tasks, buttons, header, banner, rewards, desc } = this.ui;
    banner.m_c1.selectedIndex = header.selectedIndex;
    banner.m_title.text = lang(TITLES[header.selectedIndex]);
    const hasTitle = rewards.m_getRewardsTitle.visible;
    rewards.m_line0.visible = rewards.m_line1.visible = hasTitle;
    if (!hasTitle) this.omitted.add('rewards');

    // The page must have an entry in `PAGE_BLOCKS`. Omitted blocks go out first; a text in `desc`
    // and rewards actually won are added after that, so they show even when omitted.
    const shown = new Set(PAGE_BLOCKS[this.curResultType].filter(one => !this.omitted.has(one)));
    if (desc.text) shown.add('desc');
    if (this.rewards.length) shown.add('rewards');
    // Blocks of 100 and 200 pixels come to lie at 262 and 262 + 100 + 24 = 386, and the tasks then
    // start at 610. Hidden blocks take no room.
    let y: number = Stack.top;
    for (const name of BLOCKS) {
      const block = this.ui[name];
      block.visible = shown.has(name);
      if (!block.visible) continue;
      block.y = y;
      y += block.height + Stack.gap;
    }
    tasks.y = y;
    tasks.fitToRows();
    // the buttons stay on the screen
    const below = Stack.belowTasks + buttons.height + Stack.foot;
    // Tasks give way, not the buttons: whatever the screen has left after the blocks, the buttons
    // and the margins is the limit, and longer lists are cut to it.
    tasks.height = Math.min(tasks.height, ScreenConfig.WINDOW_HIGHT - ScreenConfig.UIPosY - y - below);
    buttons.y = tasks.visible ? y + tasks.height + Stack.belowTasks : y;
    this.growTo(buttons.y + buttons.height + Stack.foot);
  }

  playSoundEffect() {
    const { effectHost, headerArea, header } = this.ui;
    // Runs from the effect's callback or from the timer, whichever comes first. If both come, the
    // second merely fades towards the same alpha again.
    const appear = () => this.changeAlpha(1, FADE_TIME);
    this.topscene ??= new UI3DScene(effectHost);
    this.topscene.clearEffect();
    this.topscene.loadEffectAtSprite(
      EFFECTS[header.selectedIndex](),
      headerArea,
      EFFECT_PLACE,
      point3(1, 1, 1),
      appear,
    );
    this.later(EFFECT_PATIENCE, appear);
    // Goes by `effectType` and not by the header, so a result headed as finished sounds like a
    // defeat unless its effect type is victory.
    const sound = this.effectType === EffectType.victory ? SoundType.VICTORY : SoundType.DEFEAT;
    playSound(sound, true);
  }

  changeAlpha(alpha: number, ms: number) {
    // The effect and the timer may still report after the window is gone.
    if (this.isDispose) return;
    stopTweens(this.ui.banner);
    tween(this.ui.banner, { alpha }, ms);
  }

  protected clearEffects() {
    stopTweens(this.ui.banner);
    this.topscene?.clearEffect();
  }
}

/** Empty where the mode adds nothing. */
export function modeDataOf({ othersData }: WarResultVO): ModeData {
  // The mode data may also be a plain string, such as the mark for a fight that was left, or null,
  // whose `typeof` is 'object' too; both give an empty object.
  return (typeof othersData === 'object' && othersData) || {};
}
