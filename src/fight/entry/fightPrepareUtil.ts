/*
 * Strengthens a troop before its fight with what its elements, a hallow, and the player's office,
 * statue and title are worth. `applyAttrAuto` takes all five from one input in a fixed order, and
 * each can also be applied alone. They all end in `add`, which books an amount for each god under
 * an `AttrBonusGroup`. Nothing here notes which gods have had their bonuses, so that is for the
 * caller to keep track of.
 */
import { D3Const } from '../../d3/core/d3Const';
import { AchieveProtoManager } from '../../data/config/achieveProtoManager';
import { q_statue_title } from '../../data/config/copies/gbsProtoMgr';
import { q_title } from '../../data/config/honourProtoManagers';
import type { Dictionary } from '../../framework/dictionary';
import { H5Console } from '../../framework/h5Console';
import { numberPairs } from '../../framework/utils/text';
import { TEAM_ENEMY } from '../constants';
import type { Player3D } from '../fighter/player3D';
import { AttrBonusGroup, handleGodElementAddAttr } from '../rules/util/attributeBonus';
import { countGodElement } from '../rules/util/teams';
import { GodTroop } from './godTroop';

type Gods = readonly Player3D[];
/** What a hallow adds, by attribute. */
export type HallowAttributes = Pick<Dictionary<number, number>, 'forEach'>;

/** A troop, and what its player has that makes it stronger. */
export class FightPrepareInput {
  gods: Gods = [];
  hallowAttrDic: HallowAttributes | null = null;
  /** The level of the player's office. */
  guanzhiLv = 0;
  /** The statue that he holds. */
  titleModelId = 0;

  constructor(readonly titleId: number) {}
}

/** Gives gods their bonuses before a fight. */
export class FightPrepareUtil {
  /**
   * With the input's defaults the hallow and the statue are skipped, as is a title of 0; an office
   * level of 0 is still looked up.
   */
  static applyAttrAuto({ gods, hallowAttrDic, guanzhiLv, titleModelId, titleId }: FightPrepareInput) {
    FightPrepareUtil.applyElementAttr(gods);
    FightPrepareUtil.applyHallowAttr(gods, hallowAttrDic);
    FightPrepareUtil.applyAchieveAttr(gods, guanzhiLv);
    FightPrepareUtil.applyStatueAttr(gods, titleModelId);
    FightPrepareUtil.applyTitleAttr(gods, titleId);
  }

  /** Without an ordinary troop bonus there is none for light and dark either. */
  static applyElementAttr(gods: Gods) {
    if (!gods.length) return;
    // The first god answers for the whole list, so all must belong to one fight and one team.
    const { isPVEFight } = gods[0].getFight().rules;
    if (isPVEFight && D3Const.DISABLE_ELEMENT_ATTR_ON_PVE) return;
    const counts = countGodElement(gods);
    const ordinary = GodTroop.getSuitedTroop(counts);
    if (!ordinary) return;
    const column = isPVEFight && gods[0].teamID === TEAM_ENEMY ? 'q_godAttr1' : 'q_godAttr';
    for (const troop of [...GodTroop.getSuitedTroopGuangAn(counts), ordinary]) {
      addList(gods, troop[column], AttrBonusGroup.TroopElement);
    }
  }

  static applyHallowAttr(gods: Gods, attributes: HallowAttributes | null | undefined) {
    // The attribute comes first and the amount second, the reverse of a Map's `forEach`.
    attributes?.forEach((attribute, amount) => add(gods, attribute, amount, AttrBonusGroup.Hallow));
  }

  static applyAchieveAttr(gods: Gods, officeLevel: number) {
    H5Console.log(`Bonuses of office level ${officeLevel}`);
    // Of an attribute that an office lists twice, the later right holds the sum.
    const rights = AchieveProtoManager.Instance.getRightsByLv(officeLevel);
    // With '10,5;12,1;10,7' the rights for attribute 10 hold 5 and then 12; the Map keeps the 12,
    // where adding both would give 17.
    FightPrepareUtil.applyRights(gods, [...new Map(rights.map(right => [right.id, right])).values()]);
  }

  static applyRights(gods: Gods, rights: readonly { id: number; value: number }[]) {
    for (const { id, value } of rights) add(gods, id, value, AttrBonusGroup.Office);
  }

  static applyStatueAttr(gods: Gods, statueId: number) {
    if (statueId) addList(gods, q_statue_title.find(statueId)?.q_attr, AttrBonusGroup.Statue);
  }

  /**
   * Titles share the statue's group, so the two can't be told apart in it afterwards.
   */
  static applyTitleAttr(gods: Gods, titleId: number) {
    if (titleId) addList(gods, q_title.get(titleId)?.q_attr, AttrBonusGroup.Statue);
  }
}

function add(gods: Gods, attribute: number, amount: number, group: AttrBonusGroup) {
  for (const god of gods) {
    // Goes by the order of the enum's values, so moving a group there can change whether its
    // bonuses are logged.
    if (group >= AttrBonusGroup.Office)
      H5Console.log(`${god.getDebugName()} gets ${amount} of attribute ${attribute}`);
    handleGodElementAddAttr(god, attribute, amount, group);
  }
}

/** From "attribute,amount;attribute,amount". */
function addList(gods: Gods, list: string | undefined, group: AttrBonusGroup) {
  // '10,40;12,4' makes two calls; a pair whose amount is 0 is passed over.
  for (const [attribute, amount] of numberPairs(list)) if (amount) add(gods, attribute, amount, group);
}
