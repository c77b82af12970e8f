/*
 * Draws a list of devils for several screens, each of which passes in where its devils come from,
 * how it rounds and how much it shows. `rebuild` takes a snapshot into `shown`, and drawing and
 * ticking both find a row's devil by its index there. The owner of the list has to call `rebuild`
 * after news and `tick` as time passes, since nothing here listens or runs a timer. Opening the
 * fight or the ranking first checks that the devil is still there.
 */
import { CutName } from '../../../core/playerName';
import { playButtonSound } from '../../../core/soundType';
import { type Devil, DevilState, isOwn, POOL_FLAG } from '../../../data/nodes/devil/devilBosses';
import { lang } from '../../../framework/utils/lang';
import { millisecondToTimeStr } from '../../../framework/utils/times';
import type { DisplayNode } from '../../../platform/node';
import type { BossView } from '../../common/bosses/damageRow';
import { addButtonEffects, onTap } from '../../framework/buttonEffects';
import { setGMIcon } from '../../framework/icons/portraits';
import { rewardsOf, showDevilRewards } from './devilRwardInfo';
import { devils, drawHp, pictureOf, tables } from './parts';

type Row = BossView<'DevilRow'>;

/** Where the lists differ. */
interface Manner {
  /** Shows the owner's office and the rewards. */
  isFull: boolean;
  round(percent: number): number | string;
  /** Gives the devils anew. */
  devils(): readonly Devil[];
  onFight?(): void;
}

/** The ranking button's title takes two lines. */
const RANKING_FONT = 19;
/**
 * Where the owner's name must end, by form. The width is what remains from the name's start: in
 * the full form a name that starts at 300 gets 410 - 300 = 110.
 */
const OWNER_END = { full: 410, short: 476 } as const;

/** The devils of the page, of the killer pool or of the friends. */
export class DevilList {
  /**
   * Replaced as a whole by `rebuild` and empty before the first one. Rows are matched to it by
   * index, so it must change together with the list.
   */
  shown: readonly Devil[] = [];

  constructor(
    private readonly list: BossView<'DevilMain'>['m_list'],
    private readonly manner: Manner,
  ) {
    list.scrollsToTapped = false;
    list.itemRenderer = (index, row) => this.draw(this.shown[index], row);
  }

  rebuild(): void {
    this.shown = this.manner.devils();
    // The same number of devils may still be other devils or have new values, so an unchanged
    // count asks for a redraw.
    if (this.list.numItems === this.shown.length) this.list.redraw();
    else this.list.numItems = this.shown.length;
  }

  tick(): void {
    this.shown.forEach((devil, index) => {
      // An index without a row is skipped; `draw` sets the time when that row is drawn.
      const row = this.list.rowOf(index);
      if (row) drawTime(devil, row);
    });
  }

  private draw(devil: Devil, row: Row): void {
    const { befallId } = devil;
    // one that has just gone is not drawn again: the list is rebuilt in a moment
    if (!devils().getDevilBoss(befallId)) return;
    const isKilled = devil.state === DevilState.killed;
    row.m_state.selectedPage = isKilled ? 'killed' : 'alive';
    row.m_logo.visible = devil.befallFlag === POOL_FLAG;
    row.m_bg.url = pictureOf(tables.getBossImgBG(befallId));
    row.m_boss_icon.url = pictureOf(tables.getBossFaceImg(befallId));
    row.m_n0.text = tables.getBossName(befallId);
    row.m_level.text = String(devil.bossLv);
    tables.setupBossLvTitle(befallId, row.m_lv);
    row.m_join.text = `${lang('101042')} ${devil.joinCnt}`;
    const { m_num, m_maxNum } = row.m_num_count;
    m_num.text = String(devil.memberCnt);
    m_num.color = devil.memberCnt ? '#00FF00' : '#FF0000';
    m_maxNum.text = `/${tables.getNormalBossJoinMax()}`;
    drawHp(row.m_slider, devil, this.manner.round);
    drawTime(devil, row);
    this.drawOwner(devil, row);
    this.drawRewards(devil, row);

    // One action serves the background and both main buttons. For a killed devil it asks for the
    // award directly; for a living one it opens the fight, after the check in `ifThere`.
    const act = isKilled
      ? () => devils().reqGetBefallAward(befallId)
      : () => this.ifThere(befallId, () => this.fight(befallId));
    const showRanking = () => this.ifThere(befallId, () => tables.showDevilHitMemeberDialog(befallId));
    bind(row.m_bg, act);
    row.m_rank_bt.m_title.fontSize = RANKING_FONT;
    for (const [button, title, press] of [
      [row.m_bt_challenge, 'fight', act],
      [row.m_bt_reward, 'getreward', act],
      [row.m_rank_bt, 'hurtRank', showRanking],
      [row.m_preview, '101074', () => tables.showRewardDialog(befallId)],
    ] as const) {
      button.title = lang(title);
      addButtonEffects(button);
      bind(button, press);
    }
  }

  private drawOwner(devil: Devil, { m_owner, m_discoverer, m_gm }: Row): void {
    const { isFull } = this.manner;
    const name = CutName(devil.belongRoleName);
    m_discoverer.visible = m_gm.visible = isFull;
    m_discoverer.text = lang('101025');
    m_owner.text = isFull ? name : `${lang('101025')} ${name}`;
    m_owner.color = isOwn(devil) ? '#FFFF00' : '#FFFFFF';
    // The label's text has to be set before this, as the full form starts the name where the label
    // ends. In the short form the label is hidden, its words go into the name's own text, and the
    // name starts at the label's place.
    m_owner.x = m_discoverer.x + (isFull ? m_discoverer.width : 0);
    m_owner.width = OWNER_END[isFull ? 'full' : 'short'] - m_owner.x;
    setGMIcon(m_gm, devil.belongRoleTLv);
  }

  private drawRewards({ poolMid, modelId }: Devil, row: Row): void {
    const [pool, normal] = [tables.getBossByPool(poolMid), tables.getNormalBoss(modelId)];
    // Rewards need the full form and both table rows. If one is missing the list is empty, and the
    // lines below clear and hide it.
    const rewards = this.manner.isFull && pool && normal ? rewardsOf(pool, normal.q_award_display) : [];
    showDevilRewards(row.m_rewards, rewards);
    row.m_rewards.visible = rewards.length > 0;
  }

  /**
   * If the check fails, the action is dropped and the list rebuilt, so that a row of a vanished
   * devil does not stay.
   */
  private ifThere(befallId: bigint, goOn: () => void): void {
    if (devils().isDevilOkOrTipsAndRemove(befallId)) goOn();
    else this.rebuild();
  }

  private fight(befallId: bigint): void {
    tables.showDevilFightPage(befallId);
    this.manner.onFight?.();
  }
}

/**
 * Shared by `draw` and `tick`, so the mark of a new devil is reconsidered with each tick along
 * with the countdown. Both rest on the same reading of the time left.
 */
function drawTime({ befallId }: Devil, row: Row): void {
  const left = devils().getBossLeaveTime(befallId);
  row.m_cd.m_title.text = millisecondToTimeStr(left);
  row.m_new.text = lang('devilNew');
  row.m_new.visible = tables.isBossNew(befallId, left);
}

function bind(node: DisplayNode, press: () => void): void {
  onTap(node, () => {
    playButtonSound();
    press();
  });
}
