import { q_sglzone_cfg } from './zoneTables';

const FLAGS = [
  'copyChasm',
  'copyChasm1',
  'copyChasm2',
  'copyChasm3',
  'copyChasm4',
  'copyChasm5',
  'copyChasm6',
  'copyGuild2',
  'copyDga',
  'copyEXP',
  'copyGuild',
  'ladderWar',
  'copyGold',
  'copyWing',
  'copyGem',
  'copyAthletics',
  'superWar',
  'troyWar',
  'copyWorldBoss',
  'copyPeakArena',
  'copyExped',
  'copyStar',
  'copyAdventure',
  'sailRob',
  'copyGodFire',
  'copyLowBefall',
  'copyHighBefall',
  'copyTryGod',
  'copyGVG',
  'copyArm',
  'starsMaze',
  'copyBattleRoyale',
  'sailBoss',
  'copyGbs',
  'crossGuildBoss',
  'copyCompareNotes',
  'copyCampArena',
  'copyActBoss',
  'copyActivityTryGod',
  'copyTsr',
  'copyXueZhan',
] as const;

/** The zones of the abyss; functions 1570 to 1576 open them in this order. */
const ABYSS = FLAGS.slice(0, 7);

export type CopyFlag = (typeof FLAGS)[number];

const idsByFlag = q_sglzone_cfg.derive(
  zones => new Map(zones.map(zone => [zone.q_clientFlag, zone.q_zoneid])),
);

/** Zone ids by the name that the client knows them under, as the table of zones gives them. */
export const CopyTypeName = {
  /** Callers treat every zone of the abyss as `copyChasm`. */
  isAbyssZone: (zoneId: number) => ABYSS.some(flag => idsByFlag().get(flag) === zoneId),
} as Readonly<Record<CopyFlag, number>> & { isAbyssZone(zoneId: number): boolean };

for (const flag of FLAGS) {
  Object.defineProperty(CopyTypeName, flag, { enumerable: true, get: () => idsByFlag().get(flag) });
}
