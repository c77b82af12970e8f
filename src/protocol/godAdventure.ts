/*
 * Carries the state of a chapter adventure between client and server. Entering a chapter is
 * answered with a large snapshot, and smaller messages bring single parts of it, such as collected
 * ids, abilities, stories or extra info, in the same element types. The requests that process a
 * thing, choose a buff or a god, or join a fight say by thingKey which thing they mean. Where a
 * request has a direct answer, the codes differ by 100, as 223204 and 223104 do.
 */
import { chosen, claim, i32, i64, list, msg, payment, rec, str } from './wire';
import { SglZoneAbilityBean, SglZoneGodElfInfo } from './zoneRecords';

export class GodAdventurePanel extends rec({ chapterId: i32, doneRate: i32, boxList: list(i32) }) {}
export class ReqGodAdventureProcessThingMsg extends claim(223204, { thingKey: i32, paramList: list(str) }) {}
export class ResGodAdventureProcessThingMsg extends msg(223104, { thingKey: i32, paramList: list(str) }) {}
/**
 * Puts id and pos beside the ability bean, whereas the ability list next to it in
 * ReqGodAdventureSaveAbilityMsg holds plain beans. The class has to stand above the messages that
 * list it, because their field tables are evaluated at load.
 */
export class GodAdventureMonAbility extends rec({ id: i32, pos: i32, ability: SglZoneAbilityBean }) {}
export class ReqGodAdventureSaveAbilityMsg extends msg(223210, {
  zoneModelId: i32,
  ability: list(SglZoneAbilityBean),
  monsterAbility: list(GodAdventureMonAbility),
}) {}
/**
 * The thing is named by thingType here, not by thingKey. paramList is marked chosen in the request
 * and comes back as a plain list.
 */
export class ReqGodAdventureUseTingMsg extends payment(223213, {
  thingType: i32,
  paramList: chosen(list(str)),
}) {}
export class ResGodAdventureUseTingMsg extends msg(223113, { thingType: i32, paramList: list(str) }) {}
export class ResGodAdventureAbilitysChangeMsg extends msg(223121, { abilitys: list(SglZoneAbilityBean) }) {}
export class ResGodAdventureAssistGodsMsg extends msg(223123, { assistGodsInfos: list(SglZoneGodElfInfo) }) {}
/**
 * Has the same fields as ResGodAdventureChooseBuffMsg, so only code 223126 against 223106 tells
 * the panel from the answer to a choice.
 */
export class ResGodAdventureChooseBuffPanelMsg extends msg(223126, {
  thingKey: i32,
  buffIdList: list(i32),
}) {}
export class GodAdventureStory extends rec({ id: i32, time: i64 }) {}
export class GodAdventureExInfo extends rec({ infoType: i32, strParam: str }) {}
export class ReqGodAdventureEnterChapterMsg extends claim(223202, { chapterId: i32 }) {}
/**
 * The lists collectList, abilitys, doneStorys, ignoreStoryGroups and exInfo keep their names in
 * the messages that bring them alone. A rename here has to be made there too if one handler reads
 * both.
 */
export class ResGodAdventureEnterChapterMsg extends msg(223102, {
  nowScene: i32,
  collectList: list(i32),
  buffIdList: list(i32),
  abilitys: list(SglZoneAbilityBean),
  temporaryGods: list(SglZoneGodElfInfo),
  doneStorys: list(GodAdventureStory),
  ignoreStoryGroups: list(i32),
  enterScenes: list(i32),
  intoScenes: list(i32),
  exInfo: list(GodAdventureExInfo),
}) {}
export class ResGodAdventureIgnoreStoryGroupChangeMsg extends msg(223128, { ignoreStoryGroups: list(i32) }) {}
export class ResGodAdventureMonsterAbilityMsg extends msg(223125, {
  monsterAbility: list(GodAdventureMonAbility),
}) {}
export class ReqGodAdventurePanelMsg extends msg(223200, {}) {}
export class ResGodAdventurePanelMsg extends msg(223100, {
  nowChapterId: i32,
  panelList: list(GodAdventurePanel),
}) {}
export class ReqGodAdventureWinFBMsg extends claim(223201, { zoneModelId: i32 }) {}
export class ResGodAdventureCollectChangeMsg extends msg(223103, { collectList: list(i32) }) {}
export class ResGodAdventureNowChapterMsg extends msg(223105, { nowChapterId: i32 }) {}
export class ReqGodAdventureChooseBuffMsg extends claim(223206, { thingKey: i32, buffId: chosen(i32) }) {}
export class ResGodAdventureChooseBuffMsg extends msg(223106, { thingKey: i32, buffIdList: list(i32) }) {}
/**
 * The request picks by godId alone, and the answer brings the full record of the god.
 */
export class ReqGodAdventureChooseGodMsg extends claim(223207, { thingKey: i32, godId: chosen(i64) }) {}
export class ResGodAdventureChooseGodMsg extends msg(223107, { thingKey: i32, god: SglZoneGodElfInfo }) {}
/**
 * Sends bare story ids; the time of each comes back beside its id in doneStorys.
 */
export class ReqGodAdventureSaveStoryGroupMsg extends msg(223208, { storyIds: list(i32) }) {}
export class ResGodAdventureSaveStoryGroupMsg extends msg(223108, { doneStorys: list(GodAdventureStory) }) {}
export class ResGodAdventureExInfoChangeMsg extends msg(223109, { exInfo: list(GodAdventureExInfo) }) {}
export class ReqGodAdventureEndChapterMsg extends msg(223211, { chapterId: i32 }) {}
export class ReqGodAdventureLeaveChapterMsg extends msg(223212, {}) {}
export class ReqGodAdventureEnterSceneMsg extends msg(223214, { sceneId: i32, type: i32 }) {}
export class ReqGodAdventureJoinFBMsg extends claim(223215, { thingKey: i32, zoneModelId: i32 }) {}
export class ReqGodAdventureChapterMsg extends msg(223216, { chapterId: i32 }) {}
export class ResGodAdventureChapterMsg extends msg(223116, {
  chapterId: i32,
  bigBoxNum: i32,
  smallBoxNum: i32,
}) {}
