/*
 * Shows a card for each world boss and the player's remaining challenges. The two come by separate
 * paths: boss data is read from `BossNode` and redrawn by `rebuild`, while the panel message goes
 * through `showChallenges` into the counter and its countdown. A tick each second lowers the
 * countdown, and cards of dead bosses have loops of their own on the clock. Those loops must be
 * stopped before cards are redrawn and when the page is removed.
 */
import { ResPath } from '../../../core/resPath';
import { DropOutManager } from '../../../data/config/copies/dropOutManager';
import { monsterOfBoss, q_world_boss_zone } from '../../../data/config/copies/wordBossProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { q_vip } from '../../../data/config/vipProtoManager';
import { playerLevel } from '../../../data/nodes/player/playerLevel';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { lang, langList } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { PassedSeconds } from '../../../framework/utils/passedSeconds';
import { toDateTime } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import {
  ReqWorldBossPanelInfoMsg,
  type ResBuyEnterCntWorldBossMsg,
  ResWorldBossPanelInfoMsg,
  type WorldBossPanelInfoBean,
} from '../../../protocol/worldBoss';
import type { BossView } from '../../common/bosses/damageRow';
import { getBuyBoxVO } from '../../framework/buyBoxVo';
import { monsterHead } from '../../framework/icons/heroIcon';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { showGListEffect } from '../../framework/utils/listEffects';
import { PageBoss } from '../../packages/PageBoss';

const View = layout(PageBoss, 'WorldBoss', {
  picture: 'm_bg',
  list: 'm_list',
  count: 'm_challengleNum',
  buy: 'm_addCount',
  recovery: 'm_TimeNum',
});

type Card = BossView<'BossItem'>;

/** Places in the list of texts "PageBossCopy". */
const Words = { challenges: 9, revive: 11, untilRevival: 12, recovery: 13 } as const;
const MOST_CHALLENGES = 10;
const EARLY_REVIVAL = 3;
/** The cards can be read behind the dialogs that they open. */
const LUCENT = { lucency: true };

/**
 * A place beyond the end of the list gives an empty text instead of "undefined".
 */
const words = (place: number) => langList('PageBossCopy')[place] ?? '';

/** The bosses of the world, and the player's challenges. */
export class WorldBoss extends page(View) {
  /**
   * The latest answer about challenges. Until the first one arrives, nothing counts down and
   * nothing can be bought.
   */
  private _displayData?: ResWorldBossPanelInfoMsg;
  /**
   * Seconds until the next challenge, lowered here while `resumeTime` in the message stays as it
   * was told.
   */
  private initRecoverTime = 0;
  private readonly passed = new PassedSeconds();
  private thisData: readonly WorldBossPanelInfoBean[] = [];
  /** The cards that count down to a revival. */
  private readonly items = new Set<Card>();

  override initLogic() {
    const { picture, list, count, buy } = this.ui;
    picture.url = `${ResPath.UIPath}worldboss_bg.jpg`;
    count.text = lang('atktimes', '');
    list.itemRenderer = (index, card) => this.drawCard(this.thisData[index], card);
    this.offers(buy, () => ({
      told: ResWorldBossPanelInfoMsg,
      whyNot: this.isSoldOut && langList('BuyChallengle')[0],
      needsVip: true,
      does: () => this.buyChallenges(),
    }));
    this.listen(Message.WorldBoss_RefreshData, this.rebuild);
    this.listen(ResWorldBossPanelInfoMsg, this.showChallenges);
    this.every(SECOND, this.countDown);
    // The countdown is passed as a function, because the number is replaced at every tick.
    this.whenOver(() => this.initRecoverTime, this.askForChallenges);
  }

  override onOpen() {
    this.ui.list.scrollTo(0);
  }

  override onDisplay() {
    services.data.BossNode.askWorldBossesOnce();
    this.askForChallenges();
    // Draws at once what is already known; later boss data comes through the refresh message.
    this.rebuild();
    if (this.isFirstFill) showGListEffect(this.ui.list);
  }

  override onRemove() {
    this.stopCards();
  }

  private askForChallenges() {
    // Numbers are counted from the rows, three rows giving 1, 2, 3, so the boss numbers have to
    // run from 1 without gaps.
    const qids = q_world_boss_zone.values().map((_, i) => i + 1);
    this.MsgDispatcher.sendNetData(new ReqWorldBossPanelInfoMsg({ qids }));
  }

  private showChallenges(panel: ResWorldBossPanelInfoMsg) {
    this._displayData = panel;
    this.initRecoverTime = panel.resumeTime;
    // Discards the time that passed before this answer. Otherwise `countDown` below would subtract
    // it from the new value: 60 told after 5 idle seconds would show as 55.
    this.passed.take();
    // Free and bought challenges are shown as one sum: 2 and 1 give 3/10.
    const left = `[color=#00ff00]${panel.freeCnt + panel.payCnt}[/color]/${MOST_CHALLENGES}`;
    this.ui.count.html = UBB2HTML(words(Words.challenges) + left);
    this.countDown();
  }

  private countDown() {
    if (!this._displayData) return;
    // Subtracts the time that really passed, not one second per tick, so a late tick catches up:
    // 60 left and 3 passed give 57. It stops at 0.
    this.initRecoverTime = Math.max(this.initRecoverTime - this.passed.take(), 0);
    // with all challenges in hand none is on its way
    const time = this.initRecoverTime;
    this.ui.recovery.text = time > 0 ? words(Words.recovery) + toDateTime(time) : '';
  }

  /**
   * Without a VIP level the limit is 0, so even 0 purchases count as sold out once an answer is
   * there. Before that it is false.
   */
  private get isSoldOut(): boolean {
    const { vipLv } = services.data.CharactorInfo;
    const limit = (vipLv && q_vip.find(vipLv)?.q_buyWorldBoss) || 0;
    return !!this._displayData && this._displayData.paycntDay >= limit;
  }

  /** The price rises with each that was bought today, so it has to be known how many those are. */
  private buyChallenges() {
    if (!this._displayData) return;
    const buyCnt = this._displayData.paycntDay;
    const buyCallBack = ({ paycntDay }: ResBuyEnterCntWorldBossMsg) => {
      // Read again, since a newer answer may have replaced the panel while the dialog was open.
      const panel = this._displayData;
      if (!panel) return;
      // Adds only the purchases the panel doesn't count yet: 1 in hand and a daily count going
      // from 2 to 4 give 3. If the panel has them already, the difference is 0.
      const payCnt = panel.payCnt + paycntDay - panel.paycntDay;
      // The current countdown goes in as `resumeTime`, or `showChallenges` would set it back to
      // the value of the last answer.
      this.showChallenges(Object.assign(panel, { payCnt, paycntDay, resumeTime: this.initRecoverTime }));
    };
    openDialog(Type.BuyChallengle, CopyTypeName.copyWorldBoss, { others: { buyCnt, buyCallBack } });
  }

  private rebuild() {
    this.stopCards();
    // Bosses without a row are left out, on which `drawCard` relies. Filtering also makes a new
    // array, so the sorting leaves the shared data in its order.
    this.thisData = services.data.BossNode.getSoloBossData
      .filter(({ qid }) => rowOf(qid))
      .sort((a, b) => a.qid - b.qid);
    this.ui.list.numItems = this.thisData.length;
  }

  private stopCards() {
    for (const card of this.items) clock.clearAll(card);
    this.items.clear();
  }

  private drawCard(boss: WorldBossPanelInfoBean, card: Card) {
    const row = rowOf(boss.qid)!;
    const isOpen = row.q_limit_lv <= playerLevel();
    card.m_bg.url = `${ResPath.UIPath}shendeng_k${row.q_bgColor}.png`;
    card.m_n12.text = card.m_Awrad.title = lang('showreward');
    card.m_remind.text = lang('hurtRank');
    card.m_Btn.title = isOpen ? lang('fight') : lang('funcopen_3', row.q_limit_lv);
    card.m_Btn.enabled = isOpen;

    const monster = monsterOfBoss(row);
    monsterHead(card.m_n54, monster?.q_id ?? 0, row.q_limit_lv);
    card.m_level.text = String(row.q_limit_lv);
    card.m_name.text = monster?.q_name ?? '';
    const drops = DropOutManager.Instance.getDropShow(row.q_top_damage_reward);
    rollRewards(
      card.m_ItemList,
      drops.map(([id]) => [id, 0]),
    );

    // An unknown or zero maximum becomes infinity, which makes the bar empty and the text 0%
    // instead of dividing by zero.
    const [hp, maxHp] = [Number(boss.hp), Number(boss.maxHp) || Number.POSITIVE_INFINITY];
    card.m_barJInDu.width = ((card.m_n49.width - 2) * hp) / maxHp;
    card.m_bar.visible = isOpen;
    card.m_barJInDu.visible = isOpen && card.m_barJInDu.width > 0;
    // Rounded up, so that a boss with 1 of 1000 left shows 1% and not 0%.
    card.m_barText.text = `${Math.ceil((100 * hp) / maxHp)}%`;
    card.m_numPlayer.text = String(boss.fightcnt);

    // A card may have been drawn for another boss before, whose loop would go on writing into it.
    clock.clearAll(card);
    // Comes after the titles above, because it replaces the button's title while a revival is
    // pending.
    showRevival(boss, card);
    if (boss.reviveTime > 0) {
      // Each tick reads `reviveTime` again from the same boss object.
      clock.loop(SECOND, card, () => showRevival(boss, card));
      this.items.add(card);
    }

    this.click(card.m_Btn, () => challenge(boss));
    this.click(card.m_Awrad, () => openDialog(Type.BossAwrad, [row, CopyTypeName.copyWorldBoss], LUCENT));
    this.click(card.m_choose, () => openDialog(Type.WorldBossHurtRank, row.q_id, LUCENT));
  }
}

/**
 * Called without its table, so `find` must not depend on `this` at the call.
 */
const rowOf = q_world_boss_zone.find;

function showRevival({ reviveTime }: WorldBossPanelInfoBean, card: Card) {
  card.m_date.visible = reviveTime > 0;
  if (reviveTime <= 0) return;
  card.m_date.text = toDateTime(reviveTime) + words(Words.untilRevival);
  card.m_Btn.title = words(Words.revive);
}

/**
 * A living boss is joined directly. For a dead one the box for an early revival opens first, and
 * joining is handed to it as the callback.
 */
function challenge({ qid, hp, reviveTime }: WorldBossPanelInfoBean) {
  const join = () => services.data.BossNode.joinWorldBoss(qid);
  if (hp > 0) {
    join();
    return;
  }
  const offer = getBuyBoxVO(EARLY_REVIVAL, words(Words.revive), lang('sure'));
  openDialog(
    Type.BuyBox,
    Object.assign(offer, { othersArgs: { timer: reviveTime, qid }, callBackFun: join }),
    LUCENT,
  );
}
