/*
 * Counts the copies of skins a player owns, dresses heroes in them and melts three copies into a
 * random one. Here the counts change through giveSkin alone, which also tells the client the new
 * number. Wearing uses up no copy: the hero just remembers the skin's id, and that id is held
 * against his model again whenever his looks or his bonuses are worked out.
 */
import { q_skin } from '../../src/data/config/godLookTables';
import {
  ReqGodSkinUnwearMsg,
  ReqGodSkinWearMsg,
  ReqGodSkinxCompoundMsg,
  ResGodSkinUnwearMsg,
  ResGodSkinUpdateMsg,
  ResGodSkinWearMsg,
  ResGodSkinxCompoundMsg,
} from '../../src/protocol/gods';
import { GodSkinBean } from '../../src/protocol/roleRecords';
import { playerButton } from './buttons';
import { on, type Turn } from './handlers';
import { attributeNews, findHero, type Hero, heroBonus, inHero } from './heroes';
import { keep } from './player';
import { inRecord } from './record';
import { refuse } from './refuse';
import { forVeteran } from './veteran';

declare module './heroes' {
  interface Hero {
    skin?: number;
  }
}

const SKINS_FOR_ONE = 3;

/** How many copies a player has of each skin. */
export const wardrobe = keep('skins', () => ({}) as Record<number, number>);

export function giveSkin({ player, send }: Turn, modelId: number, count = 1): void {
  const num = (wardrobe(player)[modelId] ?? 0) + count;
  // A negative count takes copies away, so the caller must have checked what is owned. A skin that
  // falls to 0 keeps its entry, and the message carries the new total, not the difference.
  wardrobe(player)[modelId] = num;
  send(new ResGodSkinUpdateMsg({ godSkins: [new GodSkinBean({ modelId, num })] }));
}

inRecord(player => ({
  skins: Object.entries(wardrobe(player)).map(([id, num]) => new GodSkinBean({ modelId: Number(id), num })),
}));

/** A skin fits one hero. Who has been exchanged since doesn't wear it: it would give him the face of the old one. */
const skinOf = ({ model, skin = 0 }: Hero) => (q_skin.get(skin)?.q_godId === model ? skin : 0);
inHero(hero => ({ skinModelId: skinOf(hero) }));
heroBonus(hero => [q_skin.get(skinOf(hero))?.q_attrs ?? '']);

on(ReqGodSkinWearMsg, ({ player, send }, { godId, skinModelId }) => {
  const hero = findHero(player, godId);
  if (!hero) return;
  // A skin that isn't owned or belongs to another model changes nothing; the answer then repeats
  // what the hero had on before.
  if (wardrobe(player)[skinModelId] && q_skin.get(skinModelId)?.q_godId === hero.model)
    hero.skin = skinModelId;
  send(attributeNews(hero), new ResGodSkinWearMsg({ godId, skinModelId: hero.skin ?? 0 }));
});

on(ReqGodSkinUnwearMsg, ({ player, send }, { godId }) => {
  const hero = findHero(player, godId);
  if (!hero) return;
  hero.skin = 0;
  send(attributeNews(hero), new ResGodSkinUnwearMsg({ godId }));
});

/** Any three skins make one. */
on(ReqGodSkinxCompoundMsg, (turn, { godSkins }) => {
  // Each entry is cut to four copies, one more than is needed. A num of 1000000 thus still fails
  // the length check below, but builds no huge array.
  const spent = godSkins.flatMap(({ modelId, num }) =>
    Array.from({ length: Math.min(num, SKINS_FOR_ONE + 1) }, () => modelId),
  );
  // Counts the id over all entries: 2 and 1 copies of the same skin in two entries need three
  // owned ones.
  const isOwned = (id: number) => spent.filter(one => one === id).length <= (wardrobe(turn.player)[id] ?? 0);
  if (spent.length !== SKINS_FOR_ONE || !spent.every(isOwned)) return refuse(turn);
  for (const id of spent) giveSkin(turn, id, -1);
  // The draw goes over the whole table, so a skin that was just spent may come back.
  const modelId = q_skin.keys()[turn.world.roll(q_skin.keys().length)];
  giveSkin(turn, modelId);
  turn.send(new ResGodSkinxCompoundMsg({ godSkins: [new GodSkinBean({ modelId, num: 1 })] }));
});

playerButton('Heroes', 'A skin', turn => {
  const all = q_skin.keys();
  const modelId = all.find(id => !wardrobe(turn.player)[id]) ?? all[0];
  giveSkin(turn, modelId);
  turn.send(new ResGodSkinxCompoundMsg({ godSkins: [new GodSkinBean({ modelId, num: 1 })] }));
});

forVeteran(turn => {
  giveSkin(turn, 8101, 3);
  giveSkin(turn, 8401);
});
