import { USUAL_MONEYS } from '../../framework/pages/frameRules';
import { hasGuild } from '../../framework/utils/playerState';

const CONTRIBUTION = -9;

/** What the pages of the guild and of its war show in their head. */
export const guildMoneys = () => (hasGuild() ? [...USUAL_MONEYS, CONTRIBUTION] : []);
