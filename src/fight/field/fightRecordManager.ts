/*
 * Adds up the values of fight records per fighter and turns the sums into result rows.
 * handleFightRecord chooses kind and side, and book keeps one TempRecord per fighter id in the map
 * for them. The top and MVP getters read these maps with cleared totals included, while
 * buildInjureRecord leaves those out and adds rows for members who have none. A fighter who came
 * back under a new id is tied to the old one by reliveSourcePID.
 */
import { Component } from '../../framework/gamelib/behaviorObject';
import { H5Console } from '../../framework/h5Console';
import { JQ_Map } from '../../framework/jqMap';
import type { BaseFight } from '../base/baseFight';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import type { Player3D } from '../fighter/player3D';
import { FightRecord, ShowRecord, TempRecord } from '../records';
import { FightFunc } from '../rules/damage/fightFunc';
import { DEAD_TOO } from './whoCounts';

/** Running totals by fighter id. */
type Totals = JQ_Map<number, TempRecord>;

/** Damage dealt, damage taken and healing, as the result rows call them. */
const KINDS = ['injure', 'bearInjure', 'cure'] as const;
/**
 * The kinds are also field names of ShowRecord, and again with Percent added, so a new kind needs
 * both fields there.
 */
type TeamTotals = Record<(typeof KINDS)[number], Totals>;

const noTotals = (): TeamTotals => ({ injure: new JQ_Map(), bearInjure: new JQ_Map(), cure: new JQ_Map() });
const sumOf = (totals: Totals) => totals.values().reduce((sum, { value }) => sum + value, 0);
/**
 * Undefined as long as nothing has been booked.
 */
const topOf = (totals: Totals) =>
  totals
    .values()
    .sort((a, b) => b.value - a.value)
    .at(0);

/** Adds up what every fighter has dealt, taken and healed. */
export class FightRecordManager extends Component {
  private readonly team1 = noTotals();
  private readonly team2 = noTotals();

  constructor(private readonly fight: BaseFight) {
    super('FightRecordManager');
  }

  handleFightRecord(record: FightRecord) {
    const { type, self, selfPID, target, targetPID, value, isPercentInjureFromTargetHp } = record;
    if (type === FightRecord.TYPE_CURE) {
      this.book(self?.teamID === TEAM_MY ? this.team1.cure : this.team2.cure, selfPID, value);
      return;
    }
    // With the id -1 nobody is credited with the damage, but the target below still books what it
    // took.
    if (self && selfPID !== -1) {
      if (!isPercentInjureFromTargetHp) FightFunc.handleMaxInjure(record);
      this.book(this.teamOf(self)?.injure, selfPID, value);
    }
    if (target) this.book(this.teamOf(target)?.bearInjure, targetPID, value);
  }

  /** Who has dealt most; among equals the higher level, then the higher power. */
  getTeam1MVP(): TempRecord | undefined {
    const level = ({ player }: TempRecord) => player.fightDataGetter?.getLevel() ?? 0;
    const power = ({ player }: TempRecord) => player.fightDataGetter?.getPower() ?? 0;
    return this.team1.injure
      .values()
      .sort((a, b) => b.value - a.value || level(b) - level(a) || power(b) - power(a))
      .at(0);
  }

  getTeam1AllInjure(): number {
    return sumOf(this.team1.injure);
  }

  getTeam2TopInjure() {
    return topOf(this.team2.injure);
  }

  getTeam2TopAniInjure() {
    return topOf(this.team2.bearInjure);
  }

  getTeam2TopCure() {
    return topOf(this.team2.cure);
  }

  /**
   * This is the running map itself, so it goes on changing with later records.
   */
  getInjureRecordTeam1(): Totals {
    return this.team1.injure;
  }

  getRealPlayer(pID: number) {
    return this.fight.field.getPlayerManager()?.getPlayer(pID);
  }

  /** Keeps all that there is out of later results. It still counts for the MVP. */
  simulateClear() {
    for (const totals of this.allTotals()) for (const total of totals.values()) total.clear = true;
  }

  clear() {
    for (const totals of this.allTotals()) totals.clear();
  }

  /** The rows of team 1, then those of team 2. */
  buildInjureRecord(): ShowRecord[] {
    return [...this.rowsOf(TEAM_MY, this.team1), ...this.rowsOf(TEAM_ENEMY, this.team2)];
  }

  /**
   * The map is new, but the totals in it are the same objects as in the running one.
   */
  filterMap(totals: Totals): Totals {
    const shown: Totals = new JQ_Map();
    totals.forEach((total, pID) => {
      if (!total.clear) shown.set(pID, total);
    });
    return shown;
  }

  private teamOf({ teamID }: Player3D): TeamTotals | undefined {
    if (teamID === TEAM_MY) return this.team1;
    return teamID === TEAM_ENEMY ? this.team2 : undefined;
  }

  private allTotals(): Totals[] {
    return KINDS.flatMap(kind => [this.team1[kind], this.team2[kind]]);
  }

  private book(totals: Totals | undefined, pID: number, value: number) {
    if (!totals) return;
    let total = totals.get(pID);
    if (!total) {
      // The fighter is looked up just for the first entry under an id. After that, values are
      // added even if it has left the fight. When nobody is found, the value is dropped.
      const fighter = this.getRealPlayer(pID) ?? this.revivedFrom(pID);
      if (!fighter) return;
      totals.set(pID, (total = new TempRecord(fighter)));
    }
    total.value += value;
  }

  /** Who has come back in the place of one whose body is gone. */
  private revivedFrom(pID: number): Player3D | undefined {
    // Without this, an id of 0 would match any fighter whose reliveSourcePID is 0.
    if (!pID) return undefined;
    const people = this.fight.field.getPlayerManager()?.members();
    return people?.find(fighter => fighter.getFightData().reliveSourcePID === pID);
  }

  /** Those with totals, then those of the team who have none. */
  private rowsOf(teamID: number, team: TeamTotals): ShowRecord[] {
    const rows = new Map<number, ShowRecord>();
    for (const kind of KINDS) {
      const totals = this.filterMap(team[kind]);
      // Shares are taken of what is shown: 300 beside 900 gives 0.25 and 0.75. A sum of 0 gives 0
      // instead of NaN.
      const sum = sumOf(totals);
      totals.forEach(({ player, value }, pID) => {
        // The first kind with a total for this id makes the row; the other kinds fill in the same
        // one.
        const row = rows.get(pID) ?? emptyRow(player, pID);
        row[kind] = value;
        row[`${kind}Percent`] = sum ? value / sum : 0;
        rows.set(pID, row);
      });
    }
    // Logged before the empty rows join, so the log has just the fighters with totals.
    for (const row of rows.values()) logRow(row);

    const members = this.fight.field.getPlayerManager()?.getAllTeamPlayer(teamID, DEAD_TOO) ?? [];
    for (const member of members) {
      // If 4 has a row and came back as 9, member 9 gets no empty row of its own.
      if (rows.has(member.pID) || rows.has(member.getFightData().reliveSourcePID)) continue;
      rows.set(member.pID, emptyRow(member, member.pID));
    }
    return [...rows.values()];
  }
}

/**
 * The id comes separately because a total may be booked under the id of the one whom this fighter
 * replaced; isMainChar goes by the fighter's own.
 */
function emptyRow(fighter: Player3D, pID: number): ShowRecord {
  const { tsModelID, tsLongID } = fighter.getFightData();
  const row = new ShowRecord();
  row.pID = pID;
  row.teamID = fighter.teamID;
  row.isMainChar = fighter.pID === 1 && tsModelID === 0;
  row.godID = tsLongID;
  row.godInfo = fighter.identity.getGodInfo();
  if (fighter.isMonster) {
    row.monsterID = fighter.identity.getMonsterCfg()?.q_id ?? 0;
    row.monsterLevel = fighter.identity.getMonsterLevel();
  }
  return row;
}

function logRow(row: ShowRecord) {
  const values = KINDS.map(kind => `${kind} ${row[kind]} (${row[`${kind}Percent`]})`);
  H5Console.log(`Fighter ${row.pID}, main ${row.isMainChar}, god ${row.godID}: ${values.join(', ')}`);
}
