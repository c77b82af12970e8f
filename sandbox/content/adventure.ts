import { q_advmain } from '../../src/data/config/adventure/advProtoMgr';
import { rows } from './content';
import { say } from './say';

// The chapters in which hallows are won.
rows(
  q_advmain,
  [1, 2, 3, 4].map(q_key => ({
    q_key,
    q_textID: q_key,
    q_text1: say(`Adventure ${q_key}`, `Приключение ${q_key}`),
  })),
);
