/*
 * Reads a raw fight record from the player's side: how it ended, against whom, and what it brought
 * or cost. Each value is computed from `info` when asked for, and nothing is stored.
 */
import { PointType } from '../../../../data/config/battleRoyale/rules';
import { DefenderType } from '../../../../data/nodes/battleRoyale/fightRecord';
import { RoleInfo } from '../../../../data/nodes/society/roleInfo';
import { lang } from '../../../../framework/utils/lang';
import type { BRRecordBean } from '../../../../protocol/battleRoyale';
import { MapUtils } from '../map/mapUtils';

const RecordType = {
  attackWon: 0,
  attackLost: 1,
  defenceWon: 10,
  defenceLost: 11,
  helpWon: 12,
  helpLost: 13,
};

/** The page of a row's state, and its text, by the type of the record. */
const results: Readonly<Record<number, readonly [state: number, text: string]>> = {
  [RecordType.attackWon]: [0, '205023'],
  [RecordType.attackLost]: [3, '205024'],
  [RecordType.defenceWon]: [2, '205025'],
  [RecordType.defenceLost]: [1, '205026'],
  [RecordType.helpWon]: [2, '205219'],
  [RecordType.helpLost]: [1, '205220'],
};

/** A fight record as the player sees it. */
export class BattleRoyaleRecordInfo {
  constructor(readonly info: BRRecordBean) {}

  /**
   * An unknown type falls back to page 0, the page of a won attack, while `resultTxt` gives an
   * empty text.
   */
  get result(): number {
    return results[this.info.type]?.[0] ?? 0;
  }

  get resultTxt(): string {
    return this.info.type in results ? lang(results[this.info.type][1]) : '';
  }

  /** The opponent. */
  get role(): RoleInfo | undefined {
    const { afacade, dfacade } = this.info;
    // The attacker is tested first. If the player attacked, the first defender is taken; if he
    // defended or helped, the attacker. Further defenders are ignored.
    const other = [afacade, ...dfacade.slice(0, 1)].find(({ roleId }) => roleId !== MapUtils.getMyRoleId());
    return other && new RoleInfo(other);
  }

  get pointType(): number {
    return this.info.defenderType === DefenderType.mine ? PointType.mine : PointType.rogue;
  }

  /** Negative for what he has lost. */
  get resource(): number {
    const { type, dfacade, resource } = this.info;
    // A lost defence counts as a loss only if the player is the first defender: 500 then becomes
    // -500.
    const isLoss = type === RecordType.defenceLost && dfacade[0]?.roleId === MapUtils.getMyRoleId();
    return Number(isLoss ? -resource : resource);
  }

  get isShowRes(): boolean {
    return this.isPlayer() && this.info.type !== RecordType.helpWon && this.info.type !== RecordType.helpLost;
  }

  isPlayer(): boolean {
    // A mine or a camp counts as a fight with a player as soon as the record lists a defender.
    return this.info.defenderType === DefenderType.player || this.info.dfacade.length > 0;
  }
}
