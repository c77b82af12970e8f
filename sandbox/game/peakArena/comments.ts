/*
 * Answers requests for flying comments with ready-made shouts from random neighbours, and sends a
 * player's own comment back to him for gold. Comments aren't stored, so each read rolls new ones.
 */
import * as wire from '../../../src/protocol/chat';
import { GOLD } from '../../content/items';
import { COMMENT_LENGTH, peakSettings } from '../../content/peakArena';
import { on } from '../handlers';
import { roleOf } from '../people';
import { Shout } from '../spoken';
import { pay } from '../wallet';

// The comments that fly over the peak arena. Neighbours shout now and then.

const SHOUTS = [
  'Go, left side!',
  'All my chips on the underdog',
  'What a round!',
  'That healer decides it',
  'Good luck, both!',
];
const SHOUTS_AT_A_TIME = 3;

on(wire.ReqReadChannelBCStreamMsg, ({ world, send }, { channel, channelId, cnt }) => {
  // At most three per request, and fewer if cnt is smaller. world.neighbours must hold someone,
  // since the id of the one picked is read straight away.
  const bulletComments = Array.from({ length: Math.min(cnt, SHOUTS_AT_A_TIME) }, () => {
    const sender = world.neighbours[world.roll(world.neighbours.length)];
    const content = SHOUTS[world.roll(SHOUTS.length)];
    return new Shout({ roleId: sender.id, facade: roleOf(sender), content });
  });
  send(new wire.ResReadChannelBCStreamMsg({ channel, channelId, bulletComments }));
});

on(wire.ReqSendBCChannelMsg, (turn, { channel, channelId, content }) => {
  const { player, send } = turn;
  // If the payment fails, no comment is sent back. The price doesn't depend on the length, and a
  // longer text is cut to COMMENT_LENGTH.
  if (!pay(turn, `${GOLD},${peakSettings.bulletCost}`)) return;
  const bulletComment = new wire.BulletCommentBean({
    roleId: player.id,
    facade: roleOf(player),
    content: content.slice(0, COMMENT_LENGTH),
  });
  send(new wire.ResSendBCChannelMsg({ channel, channelId, bulletComment }));
});
