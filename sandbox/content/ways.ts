import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_getways } from '../../src/data/config/itemGetWayProtoManager';
import { q_getways_desc } from '../../src/data/config/modeTextTables';
import { rows } from './content';

// Where players find what they lack: items name these places by their numbers.

export const ways = { shop: 1, campaign: 2, summon: 3, tasks: 4, diamonds: 5, gifts: 6, vip: 7 } as const;

/** The function behind each, its text and its picture. */
const places: Readonly<Record<keyof typeof ways, readonly [functionId: number, text: string, icon: string]>> =
  {
    shop: [104, 'The shop has some', 'coins'],
    campaign: [110, 'Enemies of the campaign drop it', 'zjm_icon_guajidw'],
    summon: [101, 'Sometimes it comes with a summoning', 'zjm_icon_baozang'],
    tasks: [130, 'A reward for daily tasks', 'zjm_icon_huoyuedu'],
    diamonds: [127, 'Buy diamonds', 'zjm_icon_chongzhitb'],
    gifts: [128, 'Look among the benefits', 'zjm_icon_fuli3'],
    vip: [116, 'See what VIPs get', 'zjm_icon_vip'],
  };

const all = Object.entries(places).map(
  ([name, place]) => [ways[name as keyof typeof ways], ...place] as const,
);

rows(
  q_getways,
  all.map(([q_id, functionId, , q_Icon]) => ({ q_id, q_typeId: String(functionId), q_descid: q_id, q_Icon })),
);
rows(
  q_getways_desc,
  all.map(([q_id, , q_desc]) => ({ q_id, q_desc })),
);
/** The ways to a higher VIP level. */
rows(q_globalcfg, [{ q_id: '1001800', q_val: `${ways.diamonds}|${ways.vip}` }]);
