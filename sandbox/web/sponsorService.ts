/*
 * Answers requests about creators and about whom a player sponsors. The list of creators goes to
 * whoever asks. The other commands first find the player by account and number, then read or
 * change the one code kept for him, and answer with the creator it belongs to.
 */
import { parseJson } from '../../src/framework/utils/text';
import type { World } from '../game';
import { keep } from '../game/player';
import { json, missing, type Reply } from './replies';

// Stands in for the outside service through which players sponsor creators.

const Result = { success: 1, noCreator: -100, noSponsor: -400 } as const;

const creators = [
  {
    channelName: 'Owl Tactics',
    payCode: 'OWL-7',
    comment: 'Formations for every boss, each Friday.',
    fanTitle: 'Owlet',
    picture: 'rowan',
  },
  {
    channelName: 'Lucky Summons',
    payCode: 'LUCKY',
    comment: 'A hundred summons a day, and no regrets.',
    fanTitle: 'Lucky star',
    picture: 'mirabel',
  },
  {
    channelName: 'Tea with Dragons',
    payCode: 'TEA-42',
    comment: 'Slow evenings in the holy land.',
    fanTitle: 'Tea guest',
    picture: 'tamsin',
  },
].map(({ picture, ...creator }) => ({
  ...creator,
  imageUrl: `res/icon/portrait/${picture}.png`,
  channelAddress: `https://example.org/${picture}`,
}));

const sponsored = keep('sponsored', () => ({ payCode: '' }));
const creatorOf = (code: string | undefined) => creators.find(({ payCode }) => payCode === code);

/** Everybody sees a player's number, but only he knows the account. */
export function sponsorService(path: readonly string[], body: string, world: World): Reply {
  // The last two parts name the command and the rest the account, which may thus hold slashes
  // itself: `a/b/sponsor/get` gives `a/b` and `sponsor/get`.
  const account = path.slice(0, -2).join('/');
  const command = path.slice(-2).join('/');
  if (command === 'creator/list') return json({ resultCode: Result.success, data: creators });
  const { sponsorUid, payCode } = parseJson<{ sponsorUid?: string; payCode?: string }>(body) ?? {};
  const player = world.playersOf(account).find(({ id }) => String(id) === sponsorUid);
  if (!player) return json({ resultCode: Result.noSponsor });
  const own = sponsored(player);
  if (command === 'sponsor/create') {
    // Refused before anything is assigned, so a wrong code leaves the earlier sponsorship as it
    // was.
    if (!payCode || !creatorOf(payCode)) return json({ resultCode: Result.noCreator });
    own.payCode = payCode;
  } else if (command === 'sponsor/canceled') own.payCode = '';
  else if (command !== 'sponsor/get') return missing;
  world.save();
  // A stored code that no creator has gives null, still with the code for success.
  return json({ resultCode: Result.success, data: creatorOf(own.payCode) ?? null });
}
