import { q_advmajor } from '../../../data/config/adventure/advTables';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { TroopGroup, TroopIndex } from '../../../data/troops/troopIndex';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { Opening } from './opening';

/** What the window shows above the troop. */
export const Panel = {
  ownTroop: 'ownTroop',
  team: 'team',
  boss: 'boss',
  devil: 'devil',
  /** The adventure and the dungeon. */
  exploration: 'exploration',
  unknownMaze: 'unknownMaze',
  editing: 'editing',
} as const;
export type Panel = keyof typeof Panel;

/** Troops of modes that have nothing else of their own in this window. */
const OTHER_TEAM_FIGHTS = [108, 109, 110, 111, 112, 113, 114, 133, 134, 139];
const PRESETS_FUNCTION = 196;

const troopsByPanel: readonly (readonly [Panel, readonly number[]])[] = [
  [
    Panel.ownTroop,
    [
      ...[TroopIndex.arenaDefence, TroopIndex.hook, TroopIndex.dungeonTeam, TroopIndex.campAttack],
      ...[TroopIndex.campGarrison, TroopIndex.ladderDefence, TroopIndex.otherDefence],
      ...TroopGroup.crossArenaDefence,
      ...TroopGroup.guildWar,
      ...TroopGroup.peakArena,
      ...TroopGroup.voyageDefence,
      ...TroopGroup.battleRoyale,
    ],
  ],
  [
    Panel.team,
    [
      ...[TroopIndex.twelveStars, TroopIndex.arenaAttack, TroopIndex.ladderAttack, TroopIndex.superRank],
      ...[TroopIndex.godTrial, TroopIndex.godTrialActivity, TroopIndex.godFire],
      ...OTHER_TEAM_FIGHTS,
      ...TroopGroup.crossArenaAttack,
      ...TroopGroup.hookBoss,
      ...TroopGroup.voyageAttack,
    ],
  ],
  [Panel.boss, [...TroopGroup.boss, ...TroopGroup.unknownBoss]],
  [Panel.exploration, [TroopIndex.adventure, TroopIndex.dungeonGod]],
  [Panel.unknownMaze, [TroopIndex.starMaze]],
];

/** Whom the mode names is shown, whichever troop meets him. The troop decides only where nobody is named. */
export function panelOf({ troop, enemy, args: { boss, devilId } }: Opening): Panel {
  const usual = troopsByPanel.find(([, troops]) => troops.includes(troop))?.[0] ?? Panel.editing;
  if (usual === Panel.exploration) return usual;
  if (boss) return devilId ? Panel.devil : Panel.boss;
  return enemy ? Panel.team : usual;
}

/** While a preset itself is edited, the others aren't offered. */
export const offersPresets = ({ mode, troop }: Opening): boolean =>
  mode.allowsPresets && troop !== TroopIndex.free && funcHasOpen(PRESETS_FUNCTION);

/** Emptying all troops at once helps where there are several. Those of the battle royale may be out on the map. */
export const offersReset = ({ mode, args }: Opening): boolean =>
  args.troopIndexs.length > 1 && !mode.isBattleRoyale;

export function bottomTip(opening: Opening): string {
  const ofAbyss = opening.mode.isAbyss && services.data.AbyssNode.getWarteamTips(opening.zone);
  return ofAbyss || tipOfTroop(opening) || lang('107302');
}

function tipOfTroop({ mode, troop, rules }: Opening): string {
  if (mode.isAdventure) return lang('110026', q_advmajor.find(1)?.q_godLv ?? 1);
  if (mode.isGuildWar) return lang('111064');
  return troop > 0 && rules ? ModeTextProtoManager.Instance.get_q_special_troop_desc(rules.q_fight_tip) : '';
}
