/*
 * Writes the card of a piece of equipment: its attributes, then a job bonus or a suit bonus, then
 * the description and the buttons. PieceTips stores the piece, the mode and the hero before it
 * calls refresh, and the writing methods read them from there. The mode also decides whose pieces
 * count towards the suit.
 */
import { getProperty } from '../../../../data/config/gods/attributeTexts';
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { q_god } from '../../../../data/config/godTables';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../../framework/utils/markup';
import { rich } from '../../../../framework/utils/text';
import * as GodUtils from '../../../common/gods/godUtils';
import { labelled } from '../shared/parts';
import type { TextColumn } from '../shared/textColumn';
import { EquipSuitInfo } from './equipSuitInfo';
import { PieceTips, TipsMode } from './pieceTips';
import { partLine } from './slots';

const gear = GodEquipProtoManager.Instance;

const SUIT_SIZES = [2, 3, 4];
const JOB_LINES = 3;
/** Rich texts would shrink plain spaces to one. */
const SUIT_GAP = '&nbsp;'.repeat(4);
/** Above the description. */
const Gap = { afterAttributes: 20, afterBonus: 28 } as const;

/** Tells about a piece of equipment. */
export class GodEquipTips extends PieceTips {
  private readonly m_equipSuitInfo = new EquipSuitInfo();

  override refresh() {
    const { itemModelId } = this.m_itemInfo;
    const equip = gear.getGodEquip(itemModelId);
    // A piece without a table row can't be described, so the card closes in the next frame with
    // nothing written.
    if (!equip) return this.nextFrame(() => this.onHideSelf());
    const texts = this.beginItem(itemModelId, {
      part: partLine(this.kind),
      score: labelled(lang('106017'), equip.q_grade),
    });
    texts.heading(lang('102025')).lines(gear.getGodEquipPropertyList(itemModelId));
    // A job bonus takes precedence: a piece that has one gets no suit lines. The result also sets
    // the gap above the description, 28 after a bonus and 20 without.
    const hasBonus = equip.q_jobAttr
      ? this.writeJob(texts, equip.q_jobAttr)
      : this.writeSuit(texts, equip.q_suitId);
    texts.paragraph(
      UBB2HTML(gear.getGodEquipDesc(equip.q_desc_id)),
      hasBonus ? Gap.afterBonus : Gap.afterAttributes,
    );
    this.addButtons(this.actions);
    if (this.mode === TipsMode.bag && !equip.q_jobAttr) this.addWays(itemModelId);
    this.end();
  }

  private writeJob(texts: TextColumn, jobAttr: string): true {
    // The job's number stands before the bar and its attributes after it.
    const [job, attributes] = jobAttr.split('|');
    // If no row is found for the hero, undefined equals no number, so the bonus is written in grey
    // as one that doesn't count.
    const counts = q_god.find(this.ownGod?.modelId)?.q_job === Number(job);
    const lines = getProperty(attributes)
      .slice(0, JOB_LINES)
      .map(([, name, value]) =>
        counts ? labelled(name, value) : warpColorStr(GlobalConst.GRAY_WHITE, `${name} ${value}`),
      );
    texts.heading(lang('106012', GodUtils.getGodJob(Number(job)))).lines(lines);
    return true;
  }

  private writeSuit(texts: TextColumn, suitId: number): boolean {
    const suit = suitId > 0 && gear.getGodEquipSuit(suitId);
    const worn = this.wornPieces();
    // Returns before the heading is written, so a piece without a suit leaves no empty section.
    if (!suit || !worn) return false;
    texts.heading(lang('106433'));
    for (const sum of SUIT_SIZES)
      texts.paragraph(
        suitLine(this.m_equipSuitInfo.getEquipSuit(sum, this.m_itemInfo.itemModelId, worn, suit)),
      );
    return true;
  }

  /**
   * A piece in the bag is measured against no worn pieces at all. For a worn one the hero's pieces
   * may be unknown, and that undefined makes writeSuit leave the suit out; in the other modes an
   * unknown hero counts as wearing nothing.
   */
  private wornPieces(): readonly number[] | undefined {
    if (this.mode === TipsMode.bag) return [];
    return this.mode === TipsMode.worn
      ? (this.ownGod ?? this.m_godInfo)?.equips
      : (this.m_godInfo?.equips ?? []);
  }
}

function suitLine({ sum, suitId, isAct }: EquipSuitInfo): string {
  // The attributes are found by the place of the size in SUIT_SIZES: three pieces take entry 1. A
  // missing entry leaves name and value empty.
  const [name = '', value = ''] = gear.getGodEquipSuitAttrBySuitId(suitId)[SUIT_SIZES.indexOf(sum)] ?? [];
  const suit = (gear.getGodEquipSuit(suitId)?.q_suitName ?? '') + lang('106019', sum);
  const middle = ` ${value}${SUIT_GAP}`;
  return isAct
    ? warpColorStr(GlobalConst.BLUE_GRAY, name) + middle + warpColorStr(GlobalConst.DEEP_GREEN, suit)
    : warpColorStr(GlobalConst.GRAY, rich(name + middle + suit));
}
