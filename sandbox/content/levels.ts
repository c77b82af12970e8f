import { q_character, q_role_name } from '../../src/data/config/roleProtoManagers';
import { rows } from './content';

const HIGHEST = 200;

/** Experience that each level needs. */
rows(
  q_character,
  Array.from({ length: HIGHEST }, (_, i) => ({
    q_id: i + 1,
    q_exp: i + 1 < HIGHEST ? 50 * (i + 1) + 10 * i * i : 0,
  })),
);

const first = ['Brave', 'Merry', 'Quiet', 'Lucky', 'Sleepy', 'Golden', 'Little', 'Wild'];
const women = ['Ida', 'Runa', 'Mila', 'Tilda', 'Nora', 'Edda', 'Liv', 'Ylva'];
const men = ['Finn', 'Odo', 'Bram', 'Emil', 'Nils', 'Otis', 'Arvid', 'Lars'];
rows(
  q_role_name,
  first.map((name, i) => ({ q_id: i + 1, q_first_name: `${name} `, q_female: women[i], q_male: men[i] })),
);
