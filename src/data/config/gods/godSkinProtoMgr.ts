import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { GetNumArray } from '../../../framework/utils/text';
import { SkillInfoPanelStruct } from '../../gods/skillInfoPanelStruct';
import { q_skin, type Skin } from '../godLookTables';
import { q_god } from '../godTables';
import { q_skills } from '../skillTables';
import { groupBy, type Id, num, table, txt } from '../table';
import { held } from './costs';
import { getGodBreachMaxLvl, getGodMaxStar } from './godLevels';
import { getGodSkillLvl } from './godSkills';

/** Pieces of skins, by their item. */
export const q_skin_debris = table('q_skin_debris', {
  q_id: num,
  q_needDebrisNum: num,
  /** The skin that they make; 0 for one that is drawn by lot, of "skin,weight;skin,weight". */
  q_directSkin: num,
  q_preview: txt,
  /** "skin,skin": what universal pieces can become */
  q_compondSkins: txt,
});

const UNIVERSAL_DEBRIS = [239000001, 239000002];
/** The position of the skill that a skin's own takes after. */
export const SKIN_SKILL_POSITION = 2;

const skinsByGod = q_skin.derive(all =>
  groupBy(
    all.toSorted((a, b) => a.q_order - b.q_order),
    skin => skin.q_godId,
  ),
);

/** The skins of gods. */
export class GodSkinProtoMgr {
  static readonly Instance = new GodSkinProtoMgr();

  getGodSkins(modelId: Id): readonly Skin[] {
    return skinsByGod().get(Number(modelId)) ?? [];
  }

  hasGodSkin(modelId: Id): boolean {
    return skinsByGod().has(Number(modelId));
  }

  getHasSkinGodMids(): number[] {
    return [...new Set(q_skin.values().map(skin => skin.q_godId))];
  }

  /** How new the god's newest skin is. */
  getNewGodSkinOrder(modelId: Id): number {
    return Math.max(0, ...this.getGodSkins(modelId).map(skin => skin.q_order_row));
  }

  getSkinEle(skinId: Id): number {
    return q_god.find(q_skin.find(skinId)?.q_godId)?.q_troopId ?? 0;
  }

  isQuality(skinId: Id, quality: number): boolean {
    return q_skin.find(skinId)?.q_quality === quality;
  }

  // pieces

  getSkinDebris(itemId: Id) {
    const debris = q_skin_debris.find(itemId);
    if (!debris) H5Console.error(`天神皮肤碎片表不存在id：${itemId}`);
    return debris;
  }

  hasSkinRp(itemId: Id): boolean {
    const debris = this.getSkinDebris(itemId);
    return !!debris && held(debris.q_id) >= debris.q_needDebrisNum;
  }

  isCompSkin(skinId: Id): boolean {
    return UNIVERSAL_DEBRIS.some(id =>
      GetNumArray(q_skin_debris.get(id)?.q_compondSkins).includes(Number(skinId)),
    );
  }

  // the skill

  getSkillId(skinId: Id): number {
    const skill = q_skin.find(skinId)?.q_skinSkill ?? 0;
    return skill > 0 ? (q_skills.get(skill)?.q_growSID ?? 0) : 0;
  }

  /** Tells about a skin's skill, as its god has it with all stars. */
  openSkillPanel(skinId: Id): void {
    const skin = q_skin.find(skinId);
    if (!skin || skin.q_skinSkill <= 0) return;
    const star = getGodMaxStar(skin.q_godId);
    const skill = SkillInfoPanelStruct.creatFromInfo(
      this.getSkillId(skinId),
      getGodSkillLvl(star, SKIN_SKILL_POSITION),
      skin.q_godId,
      getGodBreachMaxLvl(star),
    );
    services.windows.openSkillInfoPanel(skill, skin.q_skinSkill_desc);
  }
}
