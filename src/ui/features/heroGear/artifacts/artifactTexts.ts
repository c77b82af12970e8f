/*
 * Fills a text column with all that is told about an artifact: its attributes, a bonus block if
 * the config has one for the model and element, and last the description. It keeps no state, so
 * the caller must hand in a column that is ready to be written to.
 */
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { LangProtoMgr } from '../../../../data/config/langProtoMgr';
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML } from '../../../../framework/utils/markup';
import type { TextColumn } from '../shared/textColumn';

const gear = GodEquipProtoManager.Instance;

const DESCRIPTION_GAP = 20;

/** An artifact's attributes, those for one element, which are grey for any other, and its description. */
export function writeArtifact(texts: TextColumn, modelId: number, element = 0): void {
  const bonus = gear.getArtifactGodTroopAttr(modelId, element);
  texts.heading(lang('102025')).lines(gear.getGodArtifactAttrs(modelId));
  // Without a bonus the heading is left out too, so no empty block appears.
  if (bonus)
    texts.heading(lang('106403', LangProtoMgr.Instance.getGodTroopTxt(bonus.troop))).lines(bonus.attr);
  // An unknown model asks for description 0.
  texts.paragraph(
    UBB2HTML(gear.getGodArtifactDesc(gear.getGodArtifact(modelId)?.q_describe ?? 0)),
    DESCRIPTION_GAP,
  );
}
