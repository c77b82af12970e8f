import { arenaTexts } from './arenas';
import { commonTexts } from './common';
import { fightTexts } from './fights';
import { heroTexts } from './heroes';
import { loginTexts } from './login';
import { offerTexts } from './offers';
import { placeTexts } from './places';
import { playerTexts } from './players';

/** All texts that this client brings along, because a server's tables needn't have them. */
export const ownTexts = {
  ...loginTexts,
  ...commonTexts,
  ...playerTexts,
  ...heroTexts,
  ...fightTexts,
  ...placeTexts,
  ...arenaTexts,
  ...offerTexts,
};
