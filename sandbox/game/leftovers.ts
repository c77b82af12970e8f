import { say } from '../content/say';
import { onTime } from './handlers';
import { sendMail } from './mail';
import { keep, type Player } from './player';
import { type Goods, sum } from './wallet';

const text = say(
  'You had earned this and not claimed it while it was there.',
  'Вы это заработали, но не успели забрать.',
);

const parcels = keep('leftovers', () => ({ waiting: [] as { title: string; goods: Goods }[] }));

/**
 * Sends a player by mail what he has earned in a day, a week or a season, and not claimed. Say so where the next one
 * begins, before what counts for the last is forgotten:
 *
 *     if (own.day !== world.day) leftOver(player, 'Tasks of the day', rewards.filter(isDue).map(row => row.q_reward));
 */
export function leftOver(player: Player, title: string, rewards: readonly Goods[]): void {
  const goods = sum(rewards).join(';');
  if (goods) parcels(player).waiting.push({ title, goods });
}

onTime(turn => {
  for (const { title, goods } of parcels(turn.player).waiting.splice(0)) sendMail(turn, title, text, goods);
});
