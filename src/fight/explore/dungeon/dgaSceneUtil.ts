/*
 * Bundles the shared helpers for explored scenes with those of the dungeon: swapping the walking
 * god, finding an event's row, turning map points into stage points and saving health. Those that
 * touch a fight ask for the displayed one when they are called, and do without it if there is
 * none.
 */
import {
  DgaEventType,
  getBossGroup,
  getBossPos,
  q_dungeon_bigbox,
  q_dungeon_box,
  q_dungeon_buff,
  q_dungeon_buff_event,
  q_dungeon_item,
  q_dungeon_mora,
  q_dungeon_quiz,
  q_dungeon_shop,
  q_dungeon_stage,
} from '../../../data/config/adventure/dgaProtoMgr';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { dgaFightGodId } from '../../../data/nodes/adventure/dgaTroops';
import { isRelationFinished } from '../../../data/nodes/adventure/relations';
import { services } from '../../../framework/services';
import { GetNumArray } from '../../../framework/utils/text';
import { gameScreen } from '../../../platform/screen';
import { DungeonMonAbility, type DungeonTriggerEvent } from '../../../protocol/dungeon';
import { GameCenter } from '../../entry/gameCenter';
import { showDieEffectAt } from '../../fighter/dieEffect';
import { setPlayersHp } from '../../zone/savedHealth';
import type { Wounds } from '../exploreScene';
import * as effects from '../sceneEffects';
import { parseSkillImpl, soulSkillRules } from '../soulSkills';
import { makeMainGod } from '../walkingGod';
import { WalkingScene } from '../walkingScene';

/** Icons start so far above and to the left of their point of the map. */
const ICON_OFFSET = 200;

/**
 * Gives nothing as long as no picture is found for the fight god.
 */
export const fightGod = () => GodDataCtrl.Instance.getGodPicByGodId(dgaFightGodId());

/** What all scenes that are explored can do, over the dungeon's tables, and what only the dungeon needs. */
export const DgaSceneUtil = {
  ...effects,
  ...soulSkillRules(q_dungeon_buff.find),
  parseSkillImpl,
  setPlayersHp,
  isRelationFinished,
  getBossPos,
  getBossGroup,

  /** The fight god takes the place of the one who walks. By now the player may be fighting, or have left. */
  onChangeFightGod() {
    const chosen = fightGod();
    const fight = GameCenter.displayFight;
    const old = fight?.gods.getMainGod();
    // During a fight the main god belongs to the team, so he may not be swapped. The new god is
    // then made before the old one goes; if he can't be made, the old one keeps walking.
    if (!chosen || !old || !(fight instanceof WalkingScene) || fight.isFighting()) return;
    const god = makeMainGod(chosen.modelId, chosen.skinModelId, fight);
    if (!god) return;
    // The new god takes over the spot of the old one, so this is read while the old one is still
    // in the field.
    god.setPosition(old.getX(), 0, old.getZ());
    fight.field.getPlayerManager().deletePlayer(old);
    fight.addPlayer(god);
    // From here on `getMainGod` gives the new god, which the effects and the next swap rely on.
    fight.gods.setMainGod(god);
    fight.camera.cameraLookPlayer(god, true);
  },

  /** Where on the stage an icon starts that flies from a point of the map. */
  get2DPos(x: number, z: number): { x: number; y: number } {
    // The point is taken at height 0, on the ground.
    const seen = GameCenter.displayFight?.getCamera()?.project({ x, y: 0, z }, { x: 0, y: 0, z: 0 });
    if (!seen) return { x: 0, y: 0 };
    const { canvasWidth, canvasHeight, stageWidth, stageHeight } = gameScreen.fit;
    // The projection is in canvas pixels and is scaled to the stage. With a canvas 1920 wide and a
    // stage 1280 wide, 960 becomes 640, and less the offset 440.
    return {
      x: (seen.x * stageWidth) / canvasWidth - ICON_OFFSET,
      y: (seen.y * stageHeight) / canvasHeight - ICON_OFFSET,
    };
  },

  /** Nothing for an unknown type. */
  getEventProto({
    eventType,
    eventId,
    subIds: [first],
  }: DungeonTriggerEvent): { q_mod_id: string } | undefined {
    // Quizzes and items are found by the first of the event's sub ids, the other types by the
    // event id.
    switch (eventType) {
      case DgaEventType.soul:
        return q_dungeon_buff_event.find(eventId);
      case DgaEventType.shop:
        return q_dungeon_shop.find(eventId);
      case DgaEventType.box:
        return q_dungeon_box.find(eventId);
      case DgaEventType.bigBox:
        return q_dungeon_bigbox.find(eventId);
      case DgaEventType.quiz:
        return q_dungeon_quiz.find(first);
      case DgaEventType.mora:
        return q_dungeon_mora.find(eventId);
      case DgaEventType.item:
        return q_dungeon_item.find(first);
      default:
        return undefined;
    }
  },

  filterGodNoHp<God extends { godInfo: { godId: bigint } }>(
    gods: readonly God[],
    saved: readonly { id: bigint; hp: number }[],
  ): God[] {
    // Only a saved value of exactly 0 removes a god. One with no saved entry stays, as nothing is
    // known to have hurt him.
    return gods.filter(({ godInfo }) => !saved.some(({ id, hp }) => id === godInfo.godId && hp === 0));
  },

  uploadAllHpInfo(bossPos: number, zoneModelId: number, { gods, monsters }: Wounds) {
    const { DgaData } = services.data;
    // Gods and monsters go out in separate requests, and only the monsters' one names the boss.
    // The gods' wounds are saved for the zone model, not for a single troop.
    DgaData.reqSaveSglZoneGodsAbility(zoneModelId, gods);
    DgaData.reqDgaSaveAbility(
      bossPos,
      monsters.map(({ pos, ability }) => new DungeonMonAbility({ pos, ability })),
    );
  },

  playDieEffect(stageId: number, bossPos: number) {
    // A spot of "12,-3" gives x 12 and z -3; a number that is missing becomes 0.
    const [x = 0, z = 0] = GetNumArray(getBossPos(q_dungeon_stage.find(stageId), bossPos));
    if (GameCenter.displayFight)
      showDieEffectAt(() => GameCenter.displayFight && { fight: GameCenter.displayFight, x, z });
  },
};
