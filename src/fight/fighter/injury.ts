/*
 * Takes one hit through buffs and shields to the hit points and then to the onlookers. The order
 * matters: counters rise before the shield is used, and a quiet hit returns before the source is
 * recorded and the controllers are told.
 */
import { FightUtil } from '../rules/util/fightUtil';
import { dragonEvents, tellEveryone } from '../rules/util/people';
import type { Player3D } from './player3D';

/** Counters see the whole amount, hit points what the shields leave. Nobody is told of quiet damage. */
export function takeDamage(
  player: Player3D,
  amount: number,
  source: Player3D | null,
  beInjureType: number,
  quiet: boolean,
) {
  player.labels.onInjureToShowHpBar();
  player.getBuffManager().onPlayerBeInjure(amount);

  const data = player.getFightData();
  data.beInjureCountCounter++;
  data.injureCounter += amount;
  data.injureCounterAll += amount;
  data.beInjureMax = Math.max(data.beInjureMax, amount);

  let left = amount;
  const shield = FightUtil.getPlayerBuffShield(player);
  if (shield > 0) {
    // With a shield of 120, a hit of 300 uses up 120 and costs 180 hit points; a shield of 500
    // loses 300 and lets nothing through.
    const absorbed = Math.min(shield, amount);
    FightUtil.cutPlayerBuffHuDun(player, absorbed);
    left -= absorbed;
  }
  player.health.setHp(player.health.getHp() - left);
  player.getHelper().onCutHp(left);
  if (quiet) return;

  if (source) data.lastBeInjureSourcePID = source.pID;
  player.getCPU()?.onBeInjurePassiveSkill(source, beInjureType);
  tellEveryone(player, cpu => cpu.onSeePeopleBeInjure(player));
  dragonEvents(player)?.onSeePeopleBeInjure(player, source);
}
