/*
 * Keeps a player's chosen portrait and frame, and works out which heads he may choose from. That
 * list is made anew from the content and his heroes whenever it is needed. `told` and `seenHeads`
 * hold earlier states of it, the first to tell the client of a change, the second to count the
 * heads he hasn't looked at.
 */
import {
  ReqAvatarChangeMsg,
  ReqAvatarFrameChangeMsg,
  ReqAvatarOpenLabelMsg,
  ReqAvatarOpenPanelMsg,
  ResAvatarChangeMsg,
  ResAvatarFrameChangeMsg,
  ResAvatarOpenPanelMsg,
  ResPlayerAvatarInfoChangeMsg,
} from '../../src/protocol/appearance';
import { AvatarFrameInfo, AvatarInfo } from '../../src/protocol/roleRecords';
import { cartoons, frames, portraits } from '../content/portraits';
import { on, onEnter, onSettle } from './handlers';
import { camp } from './heroes';
import { keep, type Player } from './player';
import { inRecord } from './record';
import { refuse } from './refuse';

export const look = keep('look', () => ({ portrait: portraits[0].id, frame: 0 }));

/** A hero's head is there as long as the hero is. */
const headsOf = (player: Player) =>
  [...portraits, ...cartoons]
    .filter(({ hero }) => !hero || camp(player).heroes.some(({ model }) => model === hero))
    .map(({ id }) => id);
const asInfos = (heads: readonly number[]) => heads.map(mid => new AvatarInfo({ mid }));
/** The heads of which the client of a player knows. */
const told = new WeakMap<Player, string>();

onEnter(({ player }) => told.set(player, headsOf(player).join()));

onSettle(({ player, send }) => {
  const heads = headsOf(player);
  // A player who hasn't entered since the server started has no entry and gets no message.
  // Otherwise the ids are compared as text: '1,2' against '1,2,7' sends the whole new list.
  if (!told.has(player) || told.get(player) === heads.join()) return;
  told.set(player, heads.join());
  send(new ResPlayerAvatarInfoChangeMsg({ avatarInfos: asInfos(heads) }));
});

inRecord(player => ({
  avatar: look(player).portrait,
  avatarFrame: look(player).frame,
  avatarInfos: asInfos(headsOf(player)),
  avatarFrameInfos: frames.map(({ id }) => new AvatarFrameInfo({ mid: id })),
}));

/** The heads that the player has looked at. Those that he begins with are no news. */
const seen = keep('seenHeads', () => ({ heads: null as number[] | null }));
const Label = { portraits: 1, cartoons: 4 } as const;

function unseenHeads(player: Player, label: number): number[] {
  // The first call fills `heads` with all he has at that moment, so its result is empty and only
  // heads that come later count. A label other than 1 or 4 lists nothing.
  const known = (seen(player).heads ??= headsOf(player));
  const listed = label === Label.portraits ? portraits : label === Label.cartoons ? cartoons : [];
  return headsOf(player).filter(id => !known.includes(id) && listed.some(head => head.id === id));
}

on(ReqAvatarOpenPanelMsg, ({ player, send }) =>
  send(
    new ResAvatarOpenPanelMsg({
      avatarRedNum: unseenHeads(player, Label.portraits).length,
      avatarCartoonRedNum: unseenHeads(player, Label.cartoons).length,
    }),
  ),
);

on(ReqAvatarOpenLabelMsg, ({ player }, { labelType }) => {
  // Has to come before the push, as it fills `heads` when that is still null. Ids stay there when
  // a hero goes, so his head is no news if he comes back.
  const heads = unseenHeads(player, labelType);
  seen(player).heads?.push(...heads);
});

on(ReqAvatarChangeMsg, ({ player, send }, { avatarMid }) => {
  if (!headsOf(player).includes(avatarMid)) return refuse({ send });
  look(player).portrait = avatarMid;
  send(new ResAvatarChangeMsg({ avatarMid }));
});

on(ReqAvatarFrameChangeMsg, ({ player, send }, { avatarFrameMid }) => {
  look(player).frame = avatarFrameMid;
  send(new ResAvatarFrameChangeMsg({ avatarFrameMid }));
});
