import { q_advmain } from '../../src/data/config/adventure/advProtoMgr';
import { rows } from './content';

// The chapters in which hallows are won.
rows(
  q_advmain,
  [1, 2, 3, 4].map(q_key => ({ q_key, q_textID: q_key, q_text1: `Adventure ${q_key}` })),
);
