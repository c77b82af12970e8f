import { GetNumArray, split, toNumber } from '../../../framework/utils/text';
import { GodTalentBean, TalentSkillBean } from '../../../protocol/godRecords';
import { DIAMONDS } from '../currencies';
import { type Property, q_property } from '../propertyTables';
import { num, numbered, table, txt } from '../table';

/** Row 1 holds the settings of talents. */
export const q_talent_main = table('q_talent_main', {
  q_id: num,
  /** "level;level;level": the level of its best slot that a god needs for each slot */
  q_openlv: txt,
  /** Milliseconds between automatic transforms, and the level from which a slot offers them. */
  q_time: num,
  q_lv: num,
  /** "item,count;item,count" */
  q_trans: txt,
  /** "item,count" */
  q_decompose: txt,
  q_reset: txt,
  /** "attribute,attribute": those that charging raises */
  q_attr: txt,
});

/** The levels of a slot, from 0. Prices are "item,count;item,count". */
export const q_talent_potential = table('q_talent_potential', {
  q_id: num,
  /** The experience, counted over all levels, at which this one is full. */
  q_head: num,
  /** The prices of charging all attributes, of charging a chosen one, and of the next level. */
  q_charging1: txt,
  q_charging2: txt,
  q_advance: txt,
  /** "skill,skill" */
  q_skill: txt,
  q_attr_max: numbered(num),
});

export const q_talent_skill = table('q_talent_skill', {
  q_id: num,
  q_skill_name: txt,
  q_book_id: num,
  /** 1 for a skill that automatic transforms may wait for */
  q_auto_tran: num,
});

const SLOTS = [1, 2, 3];
/** The attributes whose caps stand in `q_attr_max1`, `q_attr_max2` and so on. */
const CAPPED = [10, 2, 114, 123, 122, 124, 120, 121];

/** The gods' talents, which screens call potential. */
export class PotenProtoMgr {
  static readonly Instance = new PotenProtoMgr();

  get main() {
    return q_talent_main.get(1);
  }
  get openLimit(): number[] {
    return split(this.main?.q_openlv, ';').map(toNumber);
  }
  get AutoTranTimeDura(): number {
    return this.main?.q_time ?? 5000;
  }
  get AutoTranLvLimit(): number {
    return this.main?.q_lv ?? 7;
  }
  /** "item,count" for each item. */
  get cost_trans(): string[] {
    return split(this.main?.q_trans, ';');
  }
  get cost_decompose(): number[] {
    return GetNumArray(this.main?.q_decompose);
  }
  get cost_reset(): number[] {
    return this.main ? GetNumArray(this.main.q_reset) : [DIAMONDS, 100];
  }
  get energyPropertes(): Property[] {
    return GetNumArray(this.main?.q_attr)
      .flatMap(id => q_property.get(id) ?? [])
      .sort((a, b) => a.q_sort - b.q_sort);
  }

  /** The column of a level's row that holds an attribute's cap. */
  propertyId2attrKey(attributeId: number): `q_attr_max${number}` | undefined {
    const index = CAPPED.indexOf(attributeId);
    return index < 0 ? undefined : `q_attr_max${index + 1}`;
  }

  /** Adds the slots and skills that the server leaves out, and marks the closed slots. */
  setGodTalents(talents: GodTalentBean[]): void {
    const highest = Math.max(0, ...talents.map(slot => slot.level));
    for (const slotId of SLOTS) {
      if (!talents.some(slot => slot.slotId === slotId)) talents.push(new GodTalentBean({ slotId }));
    }
    const { openLimit } = this;
    for (const slot of talents) {
      for (const modelId of GetNumArray(q_talent_potential.get(slot.level)?.q_skill)) {
        if (!slot.skills.some(skill => skill.modelId === modelId))
          slot.skills.push(new TalentSkillBean({ modelId }));
      }
      // What has been put in can still be taken out when the slot that had opened it is empty again.
      slot.lock = !slot.level && !slot.exp && highest < (openLimit[slot.slotId - 1] ?? 0);
    }
  }
}
