import { q_sglzone_cfg } from '../../src/data/config/zoneTables';
import { rows } from './content';

/** Where fights happen, by the name that the client knows the place under: what it is called, and its map. */
const zones = {
  copyExped: ['Campaign', 2001],
  copyChasm: ['Abyss', 2005],
  copyChasm1: ['Abyss of Water', 2004],
  copyChasm2: ['Abyss of Fire', 2003],
  copyChasm3: ['Abyss of Wood', 2002],
  copyChasm4: ['Abyss of Shadow', 2005],
  copyChasm5: ['Abyss of Light', 2001],
  copyChasm6: ['Abyss of Stars', 2005],
  copyGold: ['Gold mine', 2003],
  copyEXP: ['School of hard knocks', 2001],
  copyWing: ['Feather cliffs', 2004],
  copyGem: ['Gem garden', 2005],
  copyArm: ['Old armoury', 2002],
  copyAthletics: ['Arena', 2003],
  copyCompareNotes: ['Friendly match', 2001],
  copyDga: ['Great arena', 2003],
  ladderWar: ['Ladder', 2003],
  superWar: ['Masters', 2005],
  troyWar: ['Long siege', 2002],
  copyPeakArena: ['Peak arena', 2004],
  copyCampArena: ['War of camps', 2002],
  copyGVG: ['Guild war', 2002],
  copyGuild: ['Guild boss', 2002],
  copyGuild2: ['Guild season', 2002],
  crossGuildBoss: ['Boss of all guilds', 2005],
  copyWorldBoss: ['World boss', 2005],
  copyActBoss: ['Festival boss', 2001],
  copyLowBefall: ['Small devil', 2005],
  copyHighBefall: ['Great devil', 2005],
  copyStar: ['Star tower', 2004],
  starsMaze: ['Maze of stars', 2004],
  copyAdventure: ['Adventure', 2002],
  sailRob: ['Sea raid', 2004],
  sailBoss: ['Sea monster', 2004],
  copyGodFire: ['Divine fire', 2003],
  copyTryGod: ['Trial', 2001],
  copyActivityTryGod: ['Festival trial', 2001],
  copyGbs: ['Hall of bosses', 2005],
  copyTsr: ['Road to the sky', 2004],
  copyXueZhan: ['Last stand', 2002],
  copyBattleRoyale: ['Battle of islands', 2004],
} satisfies Record<string, readonly [name: string, map: number]>;

type Zone = keyof typeof zones;
const names = Object.keys(zones) as Zone[];

/** The number of a zone. */
export const zoneId = (zone: Zone): number => 101 + names.indexOf(zone);

rows(
  q_sglzone_cfg,
  names.map((name, i) => ({
    q_zoneid: zoneId(name),
    q_zone_name: zones[name][0],
    q_fightmap: zones[name][1],
    q_clientFlag: name,
    q_auto_relive_time: -1,
    q_enter_num: 2,
    q_order: i,
  })),
);
