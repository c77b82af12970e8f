import { TEAM_MY } from '../constants';
import type { Player3D } from '../fighter/player3D';
import type { FightRecord, ShowRecord } from '../records';
import { type DeathCheck, FightVerifyLogic } from '../zone/fightVerifyLogic';
import type { BaseFight } from './baseFight';
import { creditedID, dieRecordOf, isGod } from './fighterRecords';

type Reported = Pick<BaseFight, 'rules' | 'fightersOf' | 'field' | 'isDeleted'>;

/** What a fight tells of its fighters: the statistics of its result, and the attributes that the server checks. */
export class FightReports {
  /** Whose blows, wounds and healing count. */
  counts: (fighter: Player3D | null) => boolean = () => true;
  private readonly deathChecks = new Map<Player3D, DeathCheck>();

  constructor(private readonly fight: Reported) {}

  /** Keeps the fallen as they were. */
  onPeopleDie(fighter: Player3D) {
    const { rules } = this.fight;
    if (rules.needDieRecord) this.saveDieRecord(fighter);
    if (rules.recordFightInjure && isChecked(fighter))
      this.deathChecks.set(fighter, FightVerifyLogic.makeWhenPlayerDie(fighter));
  }

  saveDieRecord(fighter: Player3D) {
    if (!fighter.isPhantom() && !fighter.isPetBB())
      this.fight.field.getFightDieManager()?.add(dieRecordOf(fighter));
  }

  handleFightRecord(record: FightRecord) {
    if (!this.fight.rules.recordFightInjure || !this.counts(record.self) || !this.counts(record.target))
      return;
    if (record.self) record.selfPID = creditedID(record.self, record.selfPID);
    if (record.target) record.targetPID = creditedID(record.target, record.targetPID);
    this.fight.field.getFightRecordManager()?.handleFightRecord(record);
  }

  buildInjureRecord(): ShowRecord[] {
    return this.fight.field.getFightRecordManager()?.buildInjureRecord() ?? [];
  }

  /** Reports the living gods as they are, and the dead as they were when they fell. */
  sendFightEndCheckInfo(zoneModelId: number) {
    const living = this.checkedFighters();
    const fallen = [...this.deathChecks].filter(([god]) => !living.includes(god)).map(([, check]) => check);
    FightVerifyLogic.handleFightEndCheck(
      zoneModelId,
      living,
      fallen.map(([attributes]) => attributes),
      fallen.map(([, summary]) => summary),
    );
  }

  sendFightTempCheckInfo() {
    FightVerifyLogic.handleFightTempCheck(this.checkedFighters());
  }

  /** Forgets the fallen, for another battle on the same scene. */
  restart() {
    this.deathChecks.clear();
  }

  private checkedFighters(): Player3D[] {
    return this.fight.fightersOf(TEAM_MY).filter(isChecked);
  }
}

/** The server checks the player's own gods. */
const isChecked = (fighter: Player3D) =>
  fighter.teamID === TEAM_MY && isGod(fighter) && !fighter.isPhantom() && !fighter.isPetBB();
