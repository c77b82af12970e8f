import { GlobalProto } from '../../src/data/config/globalProto';
import { TitleProtoMgr } from '../../src/data/config/honourProtoManagers';
import { DAY } from '../../src/framework/utils/durations';
import {
  CardFrameBean,
  ReqCardFrameChangeMsg,
  ReqCardFrameOpenPanelMsg,
  ReqTitleChangeMsg,
  ReqTitleOpenPanelMsg,
  ResCardFrameChangeMsg,
  ResCardFrameOpenPanelMsg,
  ResTitleChangeMsg,
  ResTitleOpenPanelMsg,
  TitleBean,
} from '../../src/protocol/appearance';
import {
  ClientRoleParam,
  ReqChangePacketOpenPanelMsg,
  ReqChangePlayerNameMsg,
  ReqChangePlayerSexMsg,
  ReqSetClientRoleParamMsg,
  ResChangePacketOpenPanelMsg,
  ResChangePlayerNameToClientMsg,
  ResChangePlayerSexToClientMsg,
  ResClientRoleParamsMsg,
  ResSetClientRoleParamStatusMsg,
} from '../../src/protocol/player';
import { ReqVipShowOpenMsg, ResVipShowOpenMsg } from '../../src/protocol/recharge';
import { DIAMONDS, NAME_TAG } from '../content/items';
import { NAME_PRICE } from '../content/profileTexts';
import { prompts } from '../content/prompts';
import { secretCode } from '../secretCode';
import { chosenButton } from './buttons';
import { guildOf } from './guild/guilds';
import { leave } from './guild/members';
import { on, onEnter, type Turn } from './handlers';
import { honourPower } from './heroes';
import { isNameFit, tidyName } from './login';
import { inSide } from './matches';
import { inRole } from './people';
import { keep, type Player } from './player';
import { inRecord } from './record';
import { refuse } from './refuse';
import { pay } from './wallet';

const profile = keep('profile', () => ({
  title: 0,
  cardFrame: 0,
  /** When his title and his card frame for a week end. They begin when he first looks. */
  weekEnd: 0,
  vipShown: 0,
  /** Whoever has it moves the role to his account, once. It is drawn when its player looks. */
  moveCode: { text: '', isUsed: false },
  /** What the client wants to find again, by its own keys. */
  params: {} as Record<number, string>,
}));

inSide(player => ({ titleId: profile(player).title }));
honourPower(player => TitleProtoMgr.Instance.getTitlePower(profile(player).title));
inRecord(player => ({ cardFrameId: profile(player).cardFrame }));
inRole(player => ({ cardFrameId: profile(player).cardFrame, titleId: profile(player).title }));

onEnter(({ player, send }) => {
  const { params, vipShown } = profile(player);
  send(
    new ResClientRoleParamsMsg({
      params: Object.entries(params).map(([key, value]) => new ClientRoleParam({ key: Number(key), value })),
    }),
    new ResVipShowOpenMsg({ showState: vipShown }),
  );
});

/** A client keeps a few short notes, and no more. */
const MOST_PARAMS = 100;
const LONGEST_PARAM = 1000;

on(ReqSetClientRoleParamMsg, ({ player, send }, { key, value }) => {
  const { params } = profile(player);
  const isFull = !(key in params) && Object.keys(params).length >= MOST_PARAMS;
  if (isFull || value.length > LONGEST_PARAM) return refuse({ send });
  params[key] = value;
  const param = new ClientRoleParam({ key, value });
  send(new ResSetClientRoleParamStatusMsg({ key, param }));
});

// a new name

/** What pays for a name: a name tag or diamonds. A new role chooses for free. */
const prices: Readonly<Record<number, string>> = {
  0: `${NAME_TAG},1`,
  1: `${DIAMONDS},${NAME_PRICE}`,
  2: '',
};
const ACCEPTED = 1;

on(ReqChangePlayerNameMsg, (turn, { newname, objType }) => {
  const { player, send, world } = turn;
  const name = tidyName(newname);
  const isTaken = world.players.some(other => other !== player && other.name === name);
  const { minCharLen, maxCharLen } = GlobalProto.Instance;
  if (isTaken) refuse({ send }, prompts.nameTaken);
  else if (!isNameFit(name)) refuse({ send }, prompts.nameLength, minCharLen, maxCharLen);
  const isAccepted = !isTaken && isNameFit(name) && objType in prices && pay(turn, prices[objType]);
  if (isAccepted) player.name = name;
  const answer = { playerId: player.id, result: isAccepted ? ACCEPTED : 0, newname: player.name };
  send(new ResChangePlayerNameToClientMsg(answer));
});

on(ReqChangePlayerSexMsg, ({ player, send }, { sex }) => {
  if (sex === 1 || sex === 2) player.sex = sex;
  const answer = { playerId: player.id, result: ACCEPTED, sex: player.sex, job: player.job };
  send(new ResChangePlayerSexToClientMsg(answer));
});

export const moveCodeOf = (player: Player) => profile(player).moveCode;

on(ReqChangePacketOpenPanelMsg, ({ player, send }) => {
  const own = profile(player);
  if (!own.moveCode.text || own.moveCode.isUsed) own.moveCode = { text: secretCode(), isUsed: false };
  send(new ResChangePacketOpenPanelMsg({ code: own.moveCode.text }));
});

export const SHUT_OUT = 'Shut him out';

/** Others may still have to do with the role, so it stays until its place is needed, without its account and its name. */
chosenButton(SHUT_OUT, ({ player, world }) => {
  moveCodeOf(player).isUsed = true;
  Object.assign(player, { account: '', name: String(player.id) });
  const guild = guildOf(world, player);
  if (guild) leave(world, guild, player);
  for (const connection of [...world.connections]) if (connection.chosen === player) connection.close();
});

// what others see of a player

const FOR_A_WEEK = 2;

/** Of titles as of card frames the first is the player's for ever and the second for a week. The rest he lacks. */
function ownedBy({ player, world }: Turn) {
  const own = profile(player);
  own.weekEnd ||= Math.floor(world.now()) + 7 * DAY;
  const owned = [{ id: 1, endTime: -1n }];
  if (own.weekEnd > world.now()) return [...owned, { id: FOR_A_WEEK, endTime: BigInt(own.weekEnd) }];
  if (own.title === FOR_A_WEEK) own.title = 0;
  if (own.cardFrame === FOR_A_WEEK) own.cardFrame = 0;
  return owned;
}
const isOwned = (turn: Turn, id: number) => id === 0 || ownedBy(turn).some(one => one.id === id);

on(ReqTitleOpenPanelMsg, turn => {
  const titleInfos = ownedBy(turn).map(({ id, endTime }) => new TitleBean({ titleId: id, endTime }));
  turn.send(new ResTitleOpenPanelMsg({ titleId: profile(turn.player).title, titleInfos }));
});

on(ReqTitleChangeMsg, (turn, { titleId }) => {
  if (!isOwned(turn, titleId)) return refuse(turn);
  profile(turn.player).title = titleId;
  turn.send(new ResTitleChangeMsg({ titleId }));
});

on(ReqCardFrameOpenPanelMsg, turn => {
  const cardFrames = ownedBy(turn).map(({ id, endTime }) => new CardFrameBean({ cardFrameId: id, endTime }));
  turn.send(new ResCardFrameOpenPanelMsg({ cardFrameId: profile(turn.player).cardFrame, cardFrames }));
});

on(ReqCardFrameChangeMsg, (turn, { cardFrameId }) => {
  if (!isOwned(turn, cardFrameId)) return refuse(turn);
  profile(turn.player).cardFrame = cardFrameId;
  turn.send(new ResCardFrameChangeMsg({ cardFrameId }));
});

on(ReqVipShowOpenMsg, ({ player, send }, { showState }) => {
  profile(player).vipShown = showState;
  send(new ResVipShowOpenMsg({ showState }));
});
