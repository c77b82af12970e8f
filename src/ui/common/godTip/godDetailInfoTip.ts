/*
 * Shows one god's level, attributes, skills, equipment, arms and talents in a dialog that can be
 * unfolded. An opening comes in through fill(), which either has the record already or asks for it
 * by ids; both ways end in showgodInfo(), which copies the record and hands the copy to the
 * drawing methods. The field `god` is shared state: it tells whether something is shown already
 * and feeds the tap for all attributes. The preview flag has to be set before drawing, since it
 * switches several parts from the record's values to what the model can reach.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { GodArmProtoMgr, SPECIAL_ARM } from '../../../data/config/gods/godArmProtoMgr';
import { getGodBreachMaxLvl, getGodCanMaxLvl } from '../../../data/config/gods/godLevels';
import { isActGodSkill } from '../../../data/config/gods/godSkills';
import { PotenProtoMgr } from '../../../data/config/gods/potenProtoMgr';
import { q_skill } from '../../../data/config/skillTables';
import { AttributePanelStruct } from '../../../data/gods/godAttributes';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { deepCopy } from '../../../data/gods/godRecordCopies';
import { SkillInfoPanelStruct } from '../../../data/gods/skillInfoPanelStruct';
import { getGodQualityId } from '../../../data/text/godStars';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import type { View as ViewOf } from '../../../platform/kit/package';
import { GodInfo, type GodTalentBean, type SkillInfo } from '../../../protocol/godRecords';
import type { ResPlayerInfoMsg } from '../../../protocol/playerInfo';
import { dialog } from '../../framework/dialog';
import { HeroClick, ownId } from '../../framework/icons/clicks';
import { godItemStar, godItemUI, textGodQuality } from '../../framework/icons/heroIcon';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { CommonCom } from '../../packages/CommonCom';
import * as GodUtils from '../gods/godUtils';
import { showSlot } from '../gods/potenUtils';
import { shownSkills } from './shownSkills';
import { armRender, drawPart, partsOfModel } from './wornCells';

/** A god's record among the opening's `others` is shown without asking anybody. */
export interface GodDetailInfoTipArgs {
  /** The owner and his server; the player's own where they are missing. */
  playerId?: bigint | null;
  serverId?: number | null;
  godId?: bigint | null;
  /**
   * The model to look for when the owner's reply has no god with `godId`.
   */
  godModeId?: number;
  /** 1 shows the model with all that its star allows. */
  preview?: number;
  /** 0 looks among the owner's gods of the arena, any other number in his troops. */
  reqType?: number;
}

const View = layout(CommonCom, 'GodInfoDialog', {
  frame: 'm_n0',
  icon: 'm_n1',
  job: 'm_n3',
  name: 'm_n9',
  quality: 'm_n25',
  power: 'm_n2',
  breachTitle: 'm_n10',
  breach: 'm_n20',
  attributesTitle: 'm_n11',
  attributes: 'm_n19',
  allAttributes: 'm_n18',
  skillsTitle: 'm_n12',
  skills: 'm_n16',
  equipmentTitle: 'm_n13',
  equipment: 'm_n17',
  more: 'm_n4',
  moreTitle: 'm_n5',
  armsAndTalents: 'm_n33',
  revert: 'm_n23',
  state: 'm_state',
});

/**
 * Pages of the `state` controller: folded, and unfolded with the block of arms and talents.
 */
const State = { basic: 0, armsAndTalents: 1 } as const;
/**
 * The height while folded. Unfolded, the height is computed from the block, which depends on the
 * number of arm rows.
 */
const BASIC_HEIGHT = 790;
/** For the buttons. */
const BELOW_ARMS = 118;
/**
 * Arm types whose positions go into the list, in this order. The special type has fixed cells of
 * its own.
 */
const ORDINARY_ARMS = [1, 2, 3];
const AGAINST_PLAYERS = 0;

/** All about one god: the player's own, another player's, or a model. */
export class GodDetailInfoTip extends dialog(View) {
  /** A copy: what is completed for showing never reaches the stored record. */
  protected god: GodInfo | undefined;
  /**
   * Set anew by each fill() and read while drawing, so it must be right before showgodInfo() runs.
   */
  private isPreview = false;

  /**
   * Sets up what stays the same for every god: texts, taps and the renderers of attributes and
   * talents, which need nothing but their row. The renderers for skills, equipment and arms depend
   * on the god and are set whenever a record is shown.
   */
  override initLogic() {
    const { ui } = this;
    const { m_n7: armsTitle, m_n8: talentsTitle, m_n6: talents } = ui.armsAndTalents;
    this.title = lang('heroInfo');
    ui.moreTitle.text = lang('107421');
    ui.breachTitle.text = lang('106047');
    ui.attributesTitle.text = lang('102025');
    ui.skillsTitle.text = lang('106049');
    ui.equipmentTitle.text = lang('106050');
    armsTitle.text = lang('114006');
    talentsTitle.text = lang('3203');
    ui.revert.m_n0.title = lang('107164');
    ui.attributes.rows<AttributePanelStruct>(({ icon, txt }, row) => {
      row.m_icon.url = icon;
      row.m_txt.html = txt;
    });
    talents.rows<GodTalentBean>((slot, cell) => {
      showSlot(cell, slot);
      cell.m_n7.visible = false;
    });
    this.click(ui.allAttributes, () => this.showAllAttributes());
    this.click(ui.more, () =>
      this.setSelectedIndex(
        ui.state.selectedIndex === State.armsAndTalents ? State.basic : State.armsAndTalents,
      ),
    );
    this.click(ui.revert.m_n0, () => this.onRevertClick());
  }

  /**
   * The flag comes first because drawing reads it, and clearing comes before showing because it
   * empties `god`, which makes the next record start folded. A later fill of the same opening
   * doesn't clear, so the player's choice of page survives.
   */
  override fill(args: GodDetailInfoTipArgs) {
    const given = this.dataVO?.others;
    this.isPreview = args.preview === 1;
    if (this.isFirstFill) this.clear();
    if (given instanceof GodInfo) this.showgodInfo(given);
    else this.ask(args);
  }

  /**
   * The player's own god with a known id comes from the local data. Everything else goes to the
   * server, even an own god that is known by its model alone.
   */
  private ask(args: GodDetailInfoTipArgs): void {
    const playerId = args.playerId ?? ownId() ?? 0n;
    // An answer may come after the dialog was closed or filled with other arguments; comparing
    // `args` by identity drops such a late record.
    const show = (god: GodInfo) => this.args === args && this.isShowing && this.showgodInfo(god);
    if (playerId === ownId() && args.godId) {
      GodDataCtrl.Instance.getGodInfo(args.godId, show);
      return;
    }
    const serverId = args.serverId ?? GameConfig.Server?.serverID ?? 0;
    const onReply = (reply: ResPlayerInfoMsg) => {
      // Replies about another player are not for this request.
      if (reply.playerId !== playerId || !this.isShowing) return;
      // Without a match the error is only logged, and the dialog stays as it was.
      const god = findGod(reply, args);
      if (god) show(god);
      else H5Console.error('无法获取天神信息!');
    };
    services.data.CharactorNode.getOtherPlayerInfoSync(this, playerId, serverId, onReply, args.reqType ?? 0);
  }

  /**
   * Draws a record, also when called from outside. The copy is made before anything is changed,
   * since the breach count and the talents are adjusted below.
   */
  showgodInfo(record: GodInfo): void {
    if (this.isDispose) return;
    const god = deepCopy(record);
    // Must be read before `god` is replaced: it decides whether the page is kept or folded.
    const wasShown = !!this.god;
    this.god = god;
    // A model shows the highest breach its star allows, whatever its record says.
    if (this.isPreview) god.breakcnt = getGodBreachMaxLvl(god.starCnt);
    PotenProtoMgr.Instance.setGodTalents(god.talents);
    this.showTop(god);
    this.showAttributes(god);
    this.showSkills(god);
    this.showGear(god);
    this.ui.armsAndTalents.m_n6.items = god.talents;
    // Comes last because showGear() changes the height of the block, from which the unfolded
    // height is computed.
    this.setSelectedIndex(wasShown ? this.ui.state.selectedIndex : State.basic);
  }

  /**
   * Switches the page and fits the dialog to it. With the block at y 700 and 400 high, for
   * example, the unfolded height is 700 + 400 + 118 = 1218; folded it is 790.
   */
  setSelectedIndex(state: number): void {
    const { state: shown, armsAndTalents: block } = this.ui;
    shown.selectedIndex = state;
    this.growTo(state === State.basic ? BASIC_HEIGHT : block.y + block.height + BELOW_ARMS);
  }

  /** For dialogs that show the return button. */
  protected onRevertClick(): void {}

  /** Nothing of the god before stays while the next is awaited. */
  protected clear() {
    const { icon, job, name, quality, power, breach, attributes, skills, equipment, armsAndTalents } =
      this.ui;
    // Until the next record arrives, this also keeps a tap on all attributes from opening
    // anything.
    this.god = undefined;
    icon.visible = power.visible = false;
    job.text = name.text = breach.text = quality.url = '';
    for (const list of [attributes, skills, equipment, armsAndTalents.m_n2, armsAndTalents.m_n6])
      list.items = [];
    this.setSelectedIndex(State.basic);
  }

  /**
   * A preview shows the highest level for the star in place of the record's. If the model has no
   * row, job, name and quality keep what they had.
   */
  private showTop(god: GodInfo) {
    const { icon, job, name, quality, power, breach } = this.ui;
    const { modelId, starCnt, skinModelId, reincarnateLv } = god;
    const level = this.isPreview ? getGodCanMaxLvl(starCnt) : god.level;
    icon.visible = true;
    // The record says it all, and its owner may be unknown: by its id the icon could take it for one of the player's.
    godItemUI(icon, { modelId, click: HeroClick.none, level, starCnt, skinModelId, reincarnateLv });
    godItemStar(icon, starCnt);
    const model = GodUtils.getGodProto(modelId);
    if (model) {
      // A record with 0 stars takes the name colour and quality of its model's initial star, while
      // the icon above gets the 0 itself.
      const star = starCnt || model.q_initStar;
      job.text = GodUtils.getGodJob(model.q_job);
      name.ubb = textGodQuality(star, model.q_name);
      quality.url = ResPath.ItemColor(getGodQualityId(star));
    }
    power.m_num.text = shortNumberByUnit(god.abilityInfo.fightPower);
    // A record without a computed power shows no number instead of a 0.
    power.visible = god.abilityInfo.fightPower > 0;
    breach.text = GodUtils.getBreachDisplay(starCnt, this.isPreview ? null : god.breakcnt);
  }

  /**
   * A preview builds its lines from the model and star, so the name Life and the value 1000 become
   * "Life 1000". A real god's lines come from its record.
   */
  private showAttributes(god: GodInfo) {
    this.ui.attributes.items = this.isPreview
      ? GodUtils.getPicGodAttrList(god.modelId, god.starCnt, true).map(
          ([icon, name, value]) => new AttributePanelStruct(icon, `${name} ${value}`),
        )
      : GodUtils.getGodAttrs2(god, 1);
  }

  private showAllAttributes() {
    const { god } = this;
    if (!god) return;
    // The record of a model doesn't say what it can become.
    openDialog(
      DialogWindowType.AttributePanel,
      this.isPreview
        ? GodUtils.getPicGodAttrs(god.modelId, god.starCnt)
        : [[AGAINST_PLAYERS, GodUtils.getGodAttrs2(god, 1), GodUtils.getGodAttrs2(god, 2)]],
    );
  }

  private showSkills(god: GodInfo) {
    const { skills } = this.ui;
    // The renderer closes over this god, so it is set again for each record, and before the items
    // that it draws.
    skills.rows<SkillInfo>((skill, cell) => this.drawSkill(god, skill, cell));
    skills.items = shownSkills(god);
  }

  private drawSkill(
    god: GodInfo,
    { mid, level }: SkillInfo,
    cell: ViewOf<(typeof CommonCom)['components']['SkillIconCom']>,
  ) {
    // In a preview a skill counts as active when its level at this star is above 0. Otherwise the
    // breach count must have opened it, unless isGodFire() holds, which makes all of the god's
    // skills active. Inactive ones are drawn under the mask but can still be tapped.
    const isActive = this.isPreview
      ? level > 0
      : isActGodSkill(god.modelId, mid, god.breakcnt) || GodUtils.isGodFire(god);
    cell.m_icon.url = ResPath.getGodSkillIcon(q_skill.get(mid)?.q_icon ?? '');
    cell.m_mask.visible = !isActive;
    cell.m_lock.visible = false;
    this.click(cell, () =>
      openDialog(DialogWindowType.SkillInfoPanel, SkillInfoPanelStruct.creatFromGodInfo(mid, level, god)),
    );
  }

  private showGear(god: GodInfo) {
    const { equipment, armsAndTalents: block } = this.ui;
    equipment.rows<number>((part, cell) => drawPart(cell, god, part));
    equipment.items = partsOfModel(god.modelId);

    // A type without positions gives an empty list, so its arms simply don't appear.
    const positionsOf = (type: number) => GodArmProtoMgr.Instance.typePos.get(type) ?? [];
    block.m_n2.rows<number>((position, cell) => armRender(cell, god, position));
    block.m_n2.items = ORDINARY_ARMS.flatMap(positionsOf);
    // Gives the block the room that its arm rows need: if they take 300 and the list is 240 high,
    // the block grows by 60; with fewer rows it shrinks.
    block.height += block.m_n2.rowsHeight - block.m_n2.height;
    // Three fixed cells take the special positions in order. Where there are fewer, the index
    // gives undefined and armRender() hides the cell.
    [block.m_n3, block.m_n4, block.m_n5].forEach((cell, i) =>
      armRender(cell, god, positionsOf(SPECIAL_ARM)[i]),
    );
  }
}

/** The very god goes before another of its model. */
function findGod(
  reply: ResPlayerInfoMsg,
  { godId, godModeId, reqType }: GodDetailInfoTipArgs,
): GodInfo | undefined {
  // With `reqType` 0 or missing the arena gods are searched, otherwise the gods of all troops in
  // the reply. Places without a detailed record are dropped next.
  const placed = reqType ? reply.troops.flatMap(troop => troop.gods) : reply.arenaGods;
  const gods = placed.flatMap(({ godDetailInfo }) => godDetailInfo ?? []);
  // A missing or zero id matches nothing here, so the search falls through to the model.
  return gods.find(god => !!godId && god.godId === godId) ?? gods.find(god => god.modelId === godModeId);
}
