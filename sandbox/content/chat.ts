import { q_emoji } from '../../src/data/config/chatTables';
import { emojis } from '../art/icons';
import { rows } from './content';

rows(
  q_emoji,
  Object.keys(emojis).map((q_icon, i) => ({ q_id: i + 1, q_flag: `@${i + 1}@`, q_icon })),
);
