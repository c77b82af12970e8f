import { ELEMENT_ORB } from '../content/elementSummon';
import { playerButton } from './buttons';
import type { Turn } from './handlers';
import { forVeteran } from './veteran';
import { give } from './wallet';

const giveOrbs = (turn: Turn) => give(turn, `${ELEMENT_ORB},35`);
forVeteran(giveOrbs);
playerButton('Give', 'Element orbs', giveOrbs);
