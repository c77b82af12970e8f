import { Channel } from '../../src/data/nodes/society/chatChannel';
import { ChatInfoBean, ResChatMsg } from '../../src/protocol/chat';
import { ResHeartMsg } from '../../src/protocol/connection';
import { hasBlocked } from './friends';
import { onEnter, onTold } from './handlers';
import { roleOf } from './people';
import { keep } from './player';

// Private lines wait for the next heartbeat of their reader's client: he may be away, or cut off without a sign. It knows
// lines by their ids, so none is shown twice.

const MOST_LINES = 50;

/** Not the hero or the thing that it shows, which would take too much room in the record. */
type Line = Pick<ChatInfoBean, 'cid' | 'time' | 'condition' | 'shorcutId'> & { from: bigint };

const missed = keep('missedLines', () => ({ lines: [] as Line[] }));

// Whoever whispers hears himself.
onTold(ResChatMsg, (player, world, { chattype, chatInfos: [line] }) => {
  if (chattype !== Channel.private || line.sender[0].roleId !== player.id) return;
  const reader = world.findPlayer(line.receiver[0].roleId);
  if (!reader?.account || hasBlocked(reader, player.id)) return;
  const { cid, time, condition, shorcutId } = line;
  const own = missed(reader);
  own.lines = [...own.lines, { from: player.id, cid, time, condition, shorcutId }].slice(-MOST_LINES);
});

onTold(ResHeartMsg, player => {
  missed(player).lines = [];
});

onEnter(({ player, world, send }) => {
  const chatInfos = missed(player).lines.flatMap(({ from, ...words }) => {
    const sender = world.findPlayer(from);
    return sender ? new ChatInfoBean({ ...words, sender: [roleOf(sender)], receiver: [roleOf(player)] }) : [];
  });
  if (chatInfos.length) send(new ResChatMsg({ chattype: Channel.private, chatInfos }));
});
