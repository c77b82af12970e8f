import {
  q_godskill,
  q_skill_anievent,
  q_skill_atkevent,
  q_skill_bullet,
  q_skill_cautionboxevent,
  q_skill_effectevent,
  q_skill_totemevent,
} from '../../data/config/skillTables';
import { H5Console } from '../../framework/h5Console';
import { shaftToMap } from '../core/animationShaft';
import { D3Const } from '../core/d3Const';

type EffectEvent = NonNullable<ReturnType<typeof q_skill_effectevent.find>>;

/** Which skins of an effect count: 0 for none of them, -1 for all, else the one of that number. */
type Skin = number;

const entries = (list: string) => (list ? list.split(';').filter(entry => entry !== '') : []);
/** The first number of every entry, but zeros. */
const ids = (list: string) =>
  entries(list)
    .map(entry => Number(entry.split(',')[0]))
    .filter(id => id !== 0);

/** Every effect that the skills of a fighter model show, in the order of their discovery and with repetitions. */
export function collectAllSkillName(tsModelID: number, skin: Skin): string[] {
  const list: string[] = [];
  if (!tsModelID) return list;
  const skills = q_godskill.find(tsModelID);
  if (!skills) {
    H5Console.error(`collectAllSkillName 错误，找不到配置 tsModelID=${tsModelID}`);
    return list;
  }
  shaftToMap(skills.q_animation_shaft).forEach(eventId => {
    const event = q_skill_anievent.find(eventId);
    if (!event) return;
    for (const id of ids(event.q_effect_event)) addEffect(id, list, skin);
    for (const id of ids(event.q_atk_event)) addAttack(id, list, skin);
  });
  return list;
}

function addAttack(id: number, list: string[], skin: Skin) {
  const attack = q_skill_atkevent.find(id);
  if (!attack) return;
  addEffect(attack.q_targetInjureEffectEvent, list, skin);
  const bullet = q_skill_bullet.find(attack.q_shootBulletID);
  if (bullet) {
    addEffect(bullet.q_effectID, list, skin);
    addEffect(bullet.q_effectID2, list, skin);
    addEffect(bullet.q_targetInjureEffectEvent, list, skin);
  }
  collectTotemEffect([attack.q_totemID, ...ids(attack.q_randomTotemID)], list, skin);
}

/** Adds what totems show when they come and when they go. */
export function collectTotemEffect(totemIds: readonly number[], list: string[], skin: Skin) {
  for (const id of totemIds) {
    const totem = id && q_skill_totemevent.find(id);
    if (!totem) continue;
    addEffect(totem.q_effectID, list, skin);
    addEffect(totem.q_endEffectID, list, skin);
  }
}

function addEffect(id: number, list: string[], skin: Skin) {
  const event = id ? q_skill_effectevent.find(id) : undefined;
  if (!event) return;
  if (skin <= 0) filterPush(list, event.q_effect);
  list.push(...getSkillEffectEventSkinEffectName(event, skin));
}

export function getSkillEffectEventSkinEffectName(event: EffectEvent, skin: Skin): string[] {
  const list: string[] = [];
  if (skin === 0) return list;
  for (const entry of entries(event.q_skinEffect)) {
    const [id, name] = entry.split(',');
    if (skin === -1 || Number(id) === skin) filterPush(list, name);
  }
  return list;
}

/** All fighters share the hit spark: it belongs to nobody's skills. */
export function filterPush(list: string[], name: string) {
  if (name !== D3Const.InjureEffectName) list.push(name);
}

/** The areas from which one action picks its targets. */
export function collectCautionEvent(tsModelID: number, action: number) {
  return ids(eventOf(tsModelID, action)?.q_cautionbox ?? '')
    .map(id => q_skill_cautionboxevent.find(id))
    .filter(row => row !== undefined);
}

/** The attacks of one action. */
export function collectAtkEvent(tsModelID: number, action: number) {
  return ids(eventOf(tsModelID, action)?.q_atk_event ?? '')
    .map(id => q_skill_atkevent.find(id))
    .filter(row => row !== undefined);
}

/** Milliseconds for which one action stops the game, -1 for none. */
export function collectUnpauseEvent(tsModelID: number, action: number): number {
  const pause = eventOf(tsModelID, action)?.q_unpause;
  if (!pause) return -1;
  const seconds = Number(pause.split(',')[1]);
  return Number.isNaN(seconds) ? 500 : 1000 * seconds;
}

function eventOf(tsModelID: number, action: number) {
  const skills = tsModelID ? q_godskill.find(tsModelID) : undefined;
  const eventId = skills && shaftToMap(skills.q_animation_shaft).get(action);
  return eventId === undefined ? undefined : q_skill_anievent.find(eventId);
}
