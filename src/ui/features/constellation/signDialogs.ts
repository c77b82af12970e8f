/*
 * Provides the two sheets behind a sign: one unlocks it, the other raises it, binds a god and
 * leads on to breaks and resets. Both share the same basic parts, filled by prepareSheet once and
 * by drawSheet for each state. A tap sends a request; the sheets do not change the records
 * themselves but redraw or move on when UPDATE_CONSTELLATION_INFO arrives. Once its sign is
 * unlocked, the first sheet opens the second and then closes.
 */
import { orders } from '../../../core/orders';
import type { Sign } from '../../../data/config/holyLand/constellationTables';
import { ConstellationInfo } from '../../../data/nodes/holyLand/constellationInfo';
import { lang } from '../../../framework/utils/lang';
import { LvStr } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { type ConstellationBean, ReqConstellationUnlockMsg } from '../../../protocol/constellation';
import { dialog } from '../../framework/dialog';
import { drawByMeans } from '../../framework/drawnByMeans';
import { godItemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import type { Offer } from '../../framework/offers';
import { PageConstellation } from '../../packages/PageConstellation';
import { ConstellationEffect } from './constellationEffect';
import * as utils from './constellationUtils';
import { node, pictureOf, signs, tables } from './constellationUtils';

// What a tap on a sign opens.

const sheetParts = {
  frame: 'm_bgCom',
  sky: 'm_bg',
  icon: 'm_icon',
  level: 'm_lvTitle',
  attrTitle: 'm_attrTitle',
  attrs: 'm_attrs',
  skillTitle: 'm_skillTitle',
  skill: 'm_skill',
  skillNote: 'm_unlockDesc',
  tips: 'm_tips',
  cost: 'm_item',
  button: 'm_button',
  anchor: 'm_effNode',
} as const;
const LockView = layout(PageConstellation, 'ConstellationLockDlg', sheetParts);
/**
 * Contains all of sheetParts, so prepareSheet and drawSheet, typed by the lock sheet, accept this
 * one too.
 */
const UpLvView = layout(PageConstellation, 'ConstellationUpLvDlg', {
  ...sheetParts,
  breakTitle: 'm_breakTitle',
  breakCaption: 'm_breakCaption',
  breakCount: 'm_breakCount',
  breakNote: 'm_breakNote',
  costTitle: 'm_upLvTitle',
  contract: 'm_contract',
  contractAnchor: 'm_contractNode',
  reset: 'm_reset',
});
type Sheet = ReturnType<typeof LockView.parts>;

const ACTIVATION_TIME = 1000;
const CLOSE_AFTER = 500;
const CONTRACT_EFFECT_FRAMES = 2;

/**
 * Sets what is the same for every sign. The row drawer is given here, before drawSheet assigns
 * items; each row is a pair of attribute id and value.
 */
function prepareSheet(ui: Sheet): void {
  ui.sky.url = pictureOf('xz_bg2.jpg');
  ui.attrTitle.text = lang('126005');
  ui.skillTitle.text = lang('126006');
  ui.tips.html = lang('126014');
  ui.attrs.rows<number[]>(([id, value], row) => utils.setAttrItem(row, id, value));
}

/**
 * The stage doubles as the skill's level: at 0 the skill icon has no number and is dimmed.
 */
function drawSheet(ui: Sheet, sign: Sign, level: number, stage: number): void {
  ui.icon.url = utils.signIconOf(sign);
  ui.level.text = LvStr + level;
  ui.attrs.items = tables.getConstellationAttr(sign.q_id, level);
  utils.setSkillIcon(ui.skill, sign, stage);
  utils.dim(ui.skill.m_icon, stage === 0);
}

const skillNote = () => lang('126007', tables.constellationMain?.q_openskill);

/** Unlocks a sign. */
export class ConstellationLockDlg extends dialog(LockView) {
  private signId = 0;
  /**
   * Bars a second tap while the effect runs, which would otherwise send a second request.
   */
  private isPlaying = false;
  /**
   * Set once the follow-up sheet has been opened, so further updates do not open it again before
   * this one closes.
   */
  private isLit = false;
  private readonly effect = new ConstellationEffect();

  override initLogic(): void {
    const { ui } = this;
    prepareSheet(ui);
    ui.button.title = lang('126008');
    // The offer is a function because signId is still 0 here; fill sets it later.
    this.offers(ui.button, () => ({
      costs: [tables.getUnlockCostInfo(this.signId).cost],
      does: () => this.unlock(),
    }));
    this.click(ui.skill, () => utils.openSkillDlg(this.signId));
    this.listen(ConstellationInfo.UPDATE_CONSTELLATION_INFO, this._updateUnlock);
  }

  override onOpen(): void {
    this.isPlaying = false;
  }

  override onDisplay(): void {
    this.isLit = false;
  }

  override onRemove(): void {
    this.effect.clearSignActivation();
  }

  /**
   * The id is stored before anything is drawn, since drawPrice and _updateUnlock read it from the
   * field.
   */
  override fill([id]: [number]): void {
    const { ui } = this;
    const sign = tables.getConstellation(id);
    this.signId = id;
    if (!sign) return;
    this.title = sign.q_name;
    drawSheet(ui, sign, 1, 0);
    ui.skillNote.html = skillNote();
    drawByMeans(ui.button, () => this.drawPrice());
    // A sign that is already unlocked leads straight on to the other sheet.
    this._updateUnlock();
  }

  private drawPrice(): void {
    utils.setUnlockCostInfo(this.ui.cost, tables.getUnlockCostInfo(this.signId));
    this.ui.button.m_rp.visible = signs().isCanAct(this.signId);
  }

  /**
   * The effect comes first and the request follows after 1000 ms. The flag is lowered before the
   * request goes out, so the button answers again if the unlock does not come about.
   */
  private unlock(): void {
    const { signId } = this;
    if (this.isPlaying || orders.mustWaitFor(new ReqConstellationUnlockMsg({ modelId: signId }))) return;
    this.effect.playSignActivation(this.View!, this.ui.anchor);
    this.isPlaying = true;
    this.afterEffect(ACTIVATION_TIME, () => {
      this.isPlaying = false;
      node().reqUnlock(signId);
    });
  }

  /**
   * The update event does not say which sign changed, hence the look at this one. The next sheet
   * opens at once, and this one goes 500 ms later.
   */
  private _updateUnlock(): void {
    if (this.isLit || !signs().isUnlock(this.signId)) return;
    this.isLit = true;
    utils.openUpLvDlg(this.signId);
    this.later(CLOSE_AFTER, () => this.onHideSelf());
  }
}

/** Raises a sign, and binds a god to it. */
export class ConstellationUpLvDlg extends dialog(UpLvView) {
  private signId = 0;
  private readonly effect = new ConstellationEffect();

  override initLogic(): void {
    const { ui } = this;
    prepareSheet(ui);
    ui.breakTitle.text = lang('103002');
    ui.breakCaption.text = lang('124001', '');
    ui.costTitle.text = lang('LevelUp');
    ui.contract.m_name.text = lang('126001');
    ui.contract.m_bg.url = pictureOf('xz_di1.png');
    ui.contract.m_god.touchable = false;
    // Fetches the record at the moment of the tap, so the action works with the current level,
    // stage and god; without a record the tap does nothing.
    const withRecord = (act: (record: ConstellationBean) => void) => () => {
      const record = signs().getInfo(this.signId);
      if (record) act.call(this, record);
    };
    this.offers(ui.button, () => this.nextStep);
    this.click(ui.contract, withRecord(chooseGod));
    this.click(ui.skill, () => utils.openSkillDlg(this.signId));
    this.click(
      ui.reset,
      withRecord(({ modelId, level, stage }) => utils.openResetDlg(modelId, level, stage)),
    );
    this.listen(ConstellationInfo.UPDATE_CONSTELLATION_INFO, () => this.refresh());
  }

  override onRemove(): void {
    this.effect.clearSignContract();
    this.effect.clearSignActivation();
  }

  override fill([id]: [number]): void {
    this.signId = id;
    this.refresh();
  }

  /**
   * Runs for each update as well as from fill. Without a sign or record it leaves the sheet as it
   * was.
   */
  override refresh(): void {
    const { ui, signId: id } = this;
    const [sign, record] = [tables.getConstellation(id), signs().getInfo(id)];
    if (!sign || !record) return;
    const { level, stage, godId } = record;
    this.title = sign.q_name;
    drawSheet(ui, sign, level, stage);
    ui.breakCount.text = String(stage);
    ui.skillNote.html = tables.isUnlockSkill(stage) ? '' : skillNote();
    this.drawContract(godId);

    // Three cases: at the highest level button and cost are hidden and a note is shown; at a break
    // the button stays but a note replaces the cost; otherwise button and cost are shown without a
    // note. The final level is tested first for the note, so it wins if both hold.
    const isFinal = tables.isMaxLevel(level);
    const isAtBreak = tables.isBreak(stage, level);
    ui.button.visible = !isFinal;
    ui.button.title = lang(isAtBreak ? '126003' : '126002');
    ui.cost.visible = ui.costTitle.visible = !isFinal && !isAtBreak;
    // drawPrice reads ui.cost.visible, so the visibility has to be settled before this.
    drawByMeans(ui.button, () => this.drawPrice());
    ui.breakNote.text = ui.cost.visible ? '' : lang(isFinal ? '103003' : '126004');
  }

  /**
   * Takes the level from the record again rather than from refresh, since it is handed over as a
   * callback.
   */
  private drawPrice(): void {
    const { ui, signId: id } = this;
    const level = signs().getInfo(id)?.level ?? 0;
    ui.button.m_rp.visible = signs().isCanBreach(id) || signs().isUpgrade(id);
    if (ui.cost.visible) utils.setUnlockCostInfo(ui.cost, tables.getUpgradeCostInfo(id, level));
  }

  /**
   * The effect waits two frames. When the god is gone, a start that is still pending must be
   * cancelled as well as the effect cleared, or it would begin on an empty place.
   */
  private drawContract(godId: bigint): void {
    const { m_god, m_rp } = this.ui.contract;
    utils.setContractGod(m_god, godId);
    godItemUIMask(m_god, godId ? Overlay.none : Overlay.add);
    m_rp.visible = signs().isCanContract(this.signId);
    if (godId) clock.frameOnce(CONTRACT_EFFECT_FRAMES, this, this.playContract);
    else {
      clock.clear(this, this.playContract);
      this.effect.clearSignContract();
    }
  }

  private playContract(): void {
    this.effect.playSignContract(this.View!, this.ui.contractAnchor);
  }

  /**
   * Worked out anew each time the button asks. A break carries no costs here, as it only opens a
   * dialog whose callback sends the request; an upgrade names its cost, and sends its request
   * together with the effect, without the delay of an unlock.
   */
  private get nextStep(): Offer {
    const record = signs().getInfo(this.signId);
    if (!record) return { does() {} };
    const { modelId, level, stage } = record;
    if (tables.isBreak(stage, level))
      return { does: () => utils.openBreakDlg(modelId, () => node().reqUpStage(modelId)) };
    return {
      costs: [tables.getUpgradeCostInfo(modelId, level).cost],
      does: () => {
        this.effect.playSignActivation(this.View!, this.ui.anchor);
        node().reqUpgrade(modelId);
      },
    };
  }
}

/**
 * An absent choice counts as 0n. With god 5n bound, choosing 5n again does nothing, choosing 7n
 * binds it, and choosing none unbinds; with none bound, choosing none sends nothing.
 */
function chooseGod({ modelId, godId }: ConstellationBean): void {
  utils.openSelectGodDlg(godId, god => {
    if ((god?.godId ?? 0n) === godId) return;
    if (god) node().reqBind(modelId, god.godId);
    else node().reqUnbind(modelId);
  });
}
