import { q_job_config, q_portrait } from '../../src/data/config/roleProtoManagers';
import { rows } from './content';
import { heroes } from './heroes';
import { say } from './say';

const FRAME = 1;
const PORTRAIT = 2;

/** The portraits that come with sex and class, then those of the heroes. */
export const portraits = [
  { id: 1001, name: say('Traveller', 'Путник'), icon: 'traveller1', hero: 0 },
  { id: 1002, name: say('Traveller', 'Путник'), icon: 'traveller2', hero: 0 },
  { id: 1003, name: say('Traveller', 'Путник'), icon: 'traveller3', hero: 0 },
  { id: 1004, name: say('Traveller', 'Путник'), icon: 'traveller4', hero: 0 },
  ...heroes.map(({ id, name, face }, i) => ({ id: 1101 + i, name, icon: face, hero: id })),
];

/** Frame 1000 stands for none. */
export const frames = [
  { id: 1000, name: say('Plain', 'Простая'), icon: '' },
  { id: 2001, name: say('Clover', 'Клевер'), icon: 'clover' },
  { id: 2002, name: say('Sunrise', 'Рассвет'), icon: 'sunrise' },
  { id: 2003, name: say('Starlight', 'Звёздный свет'), icon: 'starlight' },
];

rows(q_portrait, [
  ...portraits.map(({ id, name, icon, hero }) => ({
    q_id: id,
    q_type: PORTRAIT,
    q_name: name,
    q_icon_id: icon,
    q_get: hero,
  })),
  ...frames.map(({ id, name, icon }) => ({ q_id: id, q_type: FRAME, q_name: name, q_icon_id: icon })),
]);

rows(q_job_config, [
  { q_id: 1, q_sex: 1, q_job_type: 1, q_job: 1, q_head_icon: '1001' },
  { q_id: 2, q_sex: 2, q_job_type: 1, q_job: 1, q_head_icon: '1002' },
]);
