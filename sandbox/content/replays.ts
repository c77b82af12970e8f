import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_sglzone_cfg } from '../../src/data/config/zoneTables';
import { rows } from './content';
import { Maps } from './maps';
import { say } from './say';
import { texts } from './texts';

// Replays, and the friendly duel.

texts({
  812: say('Loading the replay...', 'Загрузка записи...'),
  102224: say('If you leave now, the duel is lost. Leave?', 'Если выйти сейчас, бой будет проигран. Выйти?'),
});

rows(q_prompt_def, [
  { q_id: 102004, q_text: say('Finish this fight first.', 'Сначала закончите этот бой.') },
]);

// Where records of the simulator are shown, and those that name no zone.
rows(q_sglzone_cfg, [
  {
    q_zoneid: 2000,
    q_zone_name: say('Proving ground', 'Полигон'),
    q_fightmap: Maps.meadow,
    q_auto_relive_time: -1,
  },
  { q_zoneid: 2005, q_zone_name: say('Replay', 'Запись'), q_fightmap: Maps.arena, q_auto_relive_time: -1 },
]);
