import { expect, test } from 'vitest';
import { q_exped_target_reward } from '../../src/data/config/campaignTables';
import { q_god } from '../../src/data/config/godTables';
import { q_gift, q_item } from '../../src/data/config/itemTables';
import { q_lang, q_login_desc } from '../../src/data/config/langProtoMgr';
import { q_first_charge } from '../../src/data/config/reFirstManager';
import { q_shop } from '../../src/data/config/shopProtoManager';
import { q_skill } from '../../src/data/config/skillTables';
import { numberPairs } from '../../src/framework/utils/text';
import { faceNames } from '../art/faces';
import { creatureNames } from '../art/portraits';
import { thingNames } from '../art/things';
import { allRows } from './content';
import '.';

const sources = import.meta.glob<string>(['../../src/**/*.ts', '!**/*.test.ts'], {
  query: '?raw',
  import: 'default',
  eager: true,
});

test('every text that the client asks for by its key is there', () => {
  const known = new Set([...allRows(q_lang), ...allRows(q_login_desc)].map(row => String(row.q_id)));
  const asked = Object.values(sources).flatMap(code =>
    [...code.matchAll(/\blang(?:List)?\('([^']+)'/g)].map(([, key]) => key),
  );
  expect(asked.length).toBeGreaterThan(0);
  expect([...new Set(asked)].filter(key => !known.has(key))).toEqual([]);
});

test('rows name nothing that is not there', () => {
  const items = new Set(allRows(q_item).map(item => item.q_id));
  const handedOut = [
    ...allRows(q_shop).flatMap(({ q_item_id, q_cost_id }) => [q_item_id, q_cost_id]),
    ...allRows(q_gift).flatMap(({ q_gift_data }) => numberPairs(q_gift_data).map(([id]) => id)),
    ...[...allRows(q_exped_target_reward), ...allRows(q_first_charge)].flatMap(({ q_reward }) =>
      numberPairs(q_reward).map(([id]) => id),
    ),
  ];
  expect(handedOut.filter(id => !items.has(id))).toEqual([]);

  const skills = new Set(allRows(q_skill).map(skill => skill.q_id));
  const learnt = allRows(q_god).flatMap(({ q_skillId }) => numberPairs(q_skillId).map(([id]) => id));
  expect(learnt.filter(id => !skills.has(id))).toEqual([]);

  const pictures: readonly string[] = thingNames;
  const icons = [
    ...allRows(q_item).map(item => item.q_icon_id),
    ...allRows(q_skill).map(skill => skill.q_icon),
  ];
  const faces = [...faceNames, ...creatureNames];
  const isDrawn = (icon: string) => pictures.includes(icon.split('-')[0]) || faces.includes(icon);
  expect(icons.filter(icon => icon && !isDrawn(icon))).toEqual([]);
  expect(allRows(q_god).filter(({ q_icon }) => !faces.includes(q_icon))).toEqual([]);
});
