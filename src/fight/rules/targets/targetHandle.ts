import { clock } from '../../../platform/clock';
import { SUMMONED_TOO } from '../../field/whoCounts';
import type { Player3D } from '../../fighter/player3D';
import { isSeal } from '../util/buffQueries';
import { enemiesOf, feignsDeath, fightOf, isGone, teamOf } from '../util/people';
import { sortPListDisTo } from '../util/places';

// milliseconds of frame time, whatever the game's speed
const KEEP_ALL = 300;
const KEEP_SIDE = 500;

/** Fighters that are kept for a while, and meanwhile only lose their dead. */
class KeptList {
  private list: Player3D[] = [];
  private since = -Infinity;

  constructor(private readonly keep: number) {}

  get(): Player3D[] | null {
    if (clock.now - this.since >= this.keep) return null;
    const { list } = this;
    for (let i = list.length - 1; i >= 0; i--) if (!list[i] || isGone(list[i])) list.splice(i, 1);
    return list;
  }

  set(list: Player3D[]): Player3D[] {
    this.since = clock.now;
    return (this.list = list);
  }

  clear() {
    this.list = [];
    this.since = -Infinity;
  }
}

/** Whom a fighter sees around it. A list is sorted when it is made anew, and only if that call asks for it. */
export class TargetHandle {
  private m_player: Player3D | null = null;
  private readonly m_allPeoples = new KeptList(KEEP_ALL);
  private readonly m_sameTeamPeoples = new KeptList(KEEP_SIDE);
  private readonly m_diffTeamPeoples = new KeptList(KEEP_SIDE);
  private m_isAllPeopleOrder = false;
  /** Whether the kept enemies are its own team. */
  private isTurned = false;

  setPlayer(player: Player3D) {
    this.m_player = player;
  }

  getAtkTarget(): Player3D | null {
    const player = this.m_player;
    if (!player) return null;
    for (const enemy of this.getNowEnemysList(true)) {
      if (
        !player.targets.isMislead(enemy) &&
        !isSeal(player, enemy) &&
        enemy.targets.getSelfCanBeTarget() &&
        !feignsDeath(enemy)
      )
        return enemy;
    }
    return null;
  }

  getAllPeopleExceptMe(): Player3D[] | null {
    const player = this.m_player;
    if (!player) return null;
    const kept = this.m_allPeoples.get();
    if (kept) return kept;
    const others = fightOf(player)?.field.getPlayerManager().getAllPeopleExcept(player, SUMMONED_TOO);
    if (!others?.length) {
      this.m_allPeoples.clear();
      return null;
    }
    this.m_isAllPeopleOrder = false;
    return this.m_allPeoples.set(others);
  }

  getNearPeopleList(): Player3D[] | null {
    const others = this.getAllPeopleExceptMe();
    if (others && !this.m_isAllPeopleOrder) {
      sortPListDisTo(this.m_player!, others);
      this.m_isAllPeopleOrder = true;
    }
    return others;
  }

  getNearPeople(): Player3D | null {
    return this.getNearPeopleList()?.[0] ?? null;
  }

  getSameTeamPeopleList(sorted = false): Player3D[] {
    const player = this.m_player;
    if (!player) return [];
    const kept = this.m_sameTeamPeoples.get();
    if (kept) return kept;
    const teammates = teammatesOf(player);
    return this.m_sameTeamPeoples.set(sorted ? sortPListDisTo(player, teammates) : teammates);
  }

  /** Sorted, those come first that the fighter may take as its main target, then the nearer. */
  getNowEnemysList(sorted = false): Player3D[] {
    const player = this.m_player;
    if (!player) return [];
    const turned = player.targets.attacksTeammates();
    const kept = turned === this.isTurned ? this.m_diffTeamPeoples.get() : null;
    if (kept) return kept;
    this.isTurned = turned;
    const enemies = turned ? teammatesOf(player) : enemiesOf(player);
    if (!sorted) return this.m_diffTeamPeoples.set(enemies);
    // asked once for each, since a concealment may be left to chance
    const hidden = enemies.filter(enemy => !enemy.targets.canBeForMainTarget(player));
    const open = hidden.length ? enemies.filter(enemy => !hidden.includes(enemy)) : enemies;
    sortPListDisTo(player, open).push(...sortPListDisTo(player, hidden));
    return this.m_diffTeamPeoples.set(open);
  }

  onClear() {
    this.m_allPeoples.clear();
    this.m_sameTeamPeoples.clear();
    this.m_diffTeamPeoples.clear();
    this.m_isAllPeopleOrder = false;
  }

  onDelete() {
    this.onClear();
    this.m_player = null;
  }
}

const teammatesOf = (player: Player3D) => teamOf(player).filter(member => member !== player);
