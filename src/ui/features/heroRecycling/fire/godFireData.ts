import { ResPath } from '../../../../core/resPath';
import { attributeIcon, attributeValueText } from '../../../../data/config/gods/attributeTexts';
import { type CostInfo, costsOf } from '../../../../data/config/gods/costs';
import type { GodGrowth } from '../../../../data/config/gods/godLevels';
import { GodProtoManager } from '../../../../data/config/gods/godProtoManager';
import { q_god } from '../../../../data/config/godTables';
import { PropertyProtoManager } from '../../../../data/config/propertyProtoManager';
import { q_property } from '../../../../data/config/propertyTables';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import type { GodInfo } from '../../../../protocol/godRecords';
import type { PlayerAbilityInfo } from '../../../../protocol/roleRecords';

const protos = GodProtoManager.Instance;
const FireMode = { fire: 1, breach: 2, full: 3 } as const;
/** Life, attack and defence. */
export const FIRE_ATTRIBUTES = [2, 10, 12];

/** One attribute of a card: what it is, and the most that it can become under this fire. */
export interface GodFireAttr {
  icon: string;
  text1: string;
  text2: string;
}

type Growth = Pick<GodInfo, 'modelId' | 'level' | 'starCnt' | 'breakcnt' | 'skinModelId' | 'reincarnateLv'>;

export interface GodFireGod extends Growth {
  attrs: GodFireAttr[];
}

/** What the dialog of divine fire shows of a hero as it is just now. */
export class GodFireData {
  readonly god: GodFireGod;
  /** As the button would leave it. */
  readonly nextGod: GodFireGod;
  private readonly m_type: number;

  constructor(readonly godInfo: GodInfo) {
    const record = GodDataCtrl.Instance.getGodPicByGodId(godInfo.godId) ?? godInfo;
    if (protos.isMaxGodFire(record)) this.m_type = FireMode.full;
    else
      this.m_type = protos.isFullGodStar(godInfo.modelId, godInfo.starCnt) ? FireMode.fire : FireMode.breach;
    this.god = cardOf(godInfo);
    this.nextGod = cardOf({ ...godInfo, ...this.change }, godInfo);
  }

  get isFire(): boolean {
    return this.m_type === FireMode.fire;
  }

  get isBreach(): boolean {
    return this.m_type === FireMode.breach;
  }

  get isFullLv(): boolean {
    return this.m_type === FireMode.full;
  }

  get title(): string {
    return lang('107314') + (this.namedFire > 1 ? this.namedFire : '');
  }

  get desc(): string {
    return lang(this.namedFire > 1 ? '107323' : '107313');
  }

  get bgUrl(): string {
    return `${ResPath.CommonUIPath}tianshen_f_bg${this.namedFire > 1 ? 1 : ''}.jpg`;
  }

  get buttonTitle(): string {
    if (this.isFullLv) return lang('fullLevel');
    return lang(this.isFire ? '107307' : '103001');
  }

  get costDesc(): string {
    return this.isFullLv ? '' : lang(this.isFire ? '107308' : '103034');
  }

  /** The items of the next fire. */
  get fireCosts(): CostInfo[] {
    return this.isFire ? costsOf(protos.getGodFire(this.godInfo.reincarnateLv + 1)?.q_godfire_cost) : [];
  }

  /** What the next star costs beside its materials. */
  get costs2(): [item: number, count: number][] {
    const price = this.isBreach && protos.getNeedUpStarCost(this.godInfo.starCnt);
    return price ? [price] : [];
  }

  /** The fire that is about to be taken, else the one that burns. */
  private get namedFire(): number {
    return this.godInfo.reincarnateLv + (this.isFire ? 1 : 0);
  }

  private get change(): Partial<Growth> {
    const { modelId, starCnt, reincarnateLv } = this.godInfo;
    if (this.isBreach) return { starCnt: Math.min(starCnt + 1, protos.getGodMaxStar(modelId)) };
    if (this.isFullLv) return {};
    return {
      level: 1,
      starCnt: q_god.get(modelId)?.q_initStar ?? 1,
      breakcnt: 0,
      reincarnateLv: reincarnateLv + 1,
    };
  }
}

/** Whether a hero has all the levels and breaches that its stars allow. */
export function isFullGrown(god: GodGrowth): boolean {
  return protos.isMaxBreachLvl(god.breakcnt, god.starCnt, protos.ownGrowth(god).level);
}

/** What is more than before is green: a rebirth takes the levels, and lifts what they can lead to. */
function cardOf(god: Growth, before = god): GodFireGod {
  const [now, most] = abilitiesOf(god);
  const [nowBefore, mostBefore] = abilitiesOf(before);
  const attrs = FIRE_ATTRIBUTES.map(id => {
    const property = q_property.get(id);
    const text = (ability: PlayerAbilityInfo, abilityBefore: PlayerAbilityInfo) => {
      const [value, valueBefore] = [ability, abilityBefore].map(one =>
        Number(PropertyProtoManager.getServerValue(one, id) ?? 0),
      );
      const ink = value > valueBefore ? GlobalConst.DEEP_GREEN : GlobalConst.WHITE;
      return property ? warpColorStr(ink, attributeValueText(property.q_isPercent ? 1 : 0, value)) : '';
    };
    return { icon: attributeIcon(property), text1: text(now, nowBefore), text2: text(most, mostBefore) };
  });
  return { ...god, attrs };
}

/** As the hero is, and with all levels, breaches and stars. */
function abilitiesOf({ modelId, level, breakcnt, starCnt, reincarnateLv }: Growth) {
  const { getGodBaseAttr } = PropertyProtoManager;
  const { godMaxLv, godMaxBreach, godMaxStar } = protos;
  return [
    getGodBaseAttr(modelId, Math.min(level, godMaxLv), breakcnt, starCnt, reincarnateLv),
    getGodBaseAttr(modelId, godMaxLv, godMaxBreach, godMaxStar, reincarnateLv),
  ];
}
