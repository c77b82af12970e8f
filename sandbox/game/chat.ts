import {
  ChatInfoBean,
  ReqChatMsg,
  ReqGetChatRecordsMsg,
  ResChatMsg,
  ResGetChatRecordsMsg,
} from '../../src/protocol/chat';
import { on } from './handlers';
import { roleOf } from './people';

const WORLD = 0;
const PRIVATE = 3;
const LONGEST = 200;

let lastId = 0n;

/** Everybody hears everything, but for private lines, which two people hear. */
on(ReqChatMsg, ({ player, world }, { chattype, targetId, condition, shorcutId, values }) => {
  const receiver = chattype === PRIVATE ? world.findPlayer(targetId) : undefined;
  lastId++;
  const line = new ChatInfoBean({
    cid: lastId,
    sender: [roleOf(player)],
    receiver: receiver ? [roleOf(receiver)] : [],
    condition: condition.slice(0, LONGEST),
    shorcutId,
    values,
    time: Math.floor(world.now() / 1000),
  });
  const told = new ResChatMsg({ chattype, chatInfos: [line] });
  if (chattype !== PRIVATE) world.tellAll(told);
  else for (const one of new Set([player, receiver ?? player])) world.tell(one, told);
});

on(ReqGetChatRecordsMsg, ({ send }, { chattype = WORLD, fromId, toId }) =>
  send(new ResGetChatRecordsMsg({ chattype, fromId, toId })),
);
