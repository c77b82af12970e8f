/*
 * Checks that the sandbox's content fits together and fits the client. Some tests search the
 * client's sources as text for keys, help pages and pictures; others follow ids from table to
 * table, or compare English texts with their Russian ones. Most collect the offenders into a list
 * and expect it to be empty, so a failure shows what to mend. Where a search might find nothing at
 * all, a check of its length comes first.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { q_office } from '../../src/data/config/achieveProtoManager';
import { q_exped_target_reward, q_expedition_stage } from '../../src/data/config/campaignTables';
import { q_sgl_zone_drop } from '../../src/data/config/copies/dropOutManager';
import { q_privilege, q_sign_reward } from '../../src/data/config/giftPackProtoManager';
import { q_god } from '../../src/data/config/godTables';
import { q_help_content, q_help_main } from '../../src/data/config/helpProtoManager';
import {
  q_dragon_award,
  q_godemblem_award,
  q_luckdraw,
} from '../../src/data/config/holyLand/jiTanCostProtoManager';
import { q_drop_item, q_gift, q_item, q_random_item } from '../../src/data/config/itemTables';
import { q_lang } from '../../src/data/config/langProtoMgr';
import { q_item_desc } from '../../src/data/config/modeTextTables';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { q_first_charge } from '../../src/data/config/reFirstManager';
import { q_shop } from '../../src/data/config/shopProtoManager';
import { q_skill } from '../../src/data/config/skillTables';
import * as tasks from '../../src/data/config/tasks/taskTables';
import {
  q_arm_sglzone,
  q_evolution_sglzone,
  q_sglzone_cfg,
  q_wing_sglzone,
} from '../../src/data/config/zoneTables';
import { TaskFunction } from '../../src/data/nodes/tasks/taskNode';
import { ownTexts } from '../../src/data/ownTexts';
import { sum } from '../../src/framework/mathUtils';
import { numberPairs } from '../../src/framework/utils/text';
import { clamp } from '../../src/platform/clamp';
import { getIcon } from '../../src/ui/framework/utils/functionIcons';
import { isGuessed } from '../art';
import { faceNames } from '../art/faces';
import { creatureNames } from '../art/portraits';
import { thingNames } from '../art/things';
import { openTables } from '../game/tables';
import { pageTables } from '.';
import { Box, wheelPrizes } from './boxes';
import { rowsOf, sheetTexts } from './content';
import { levelOfFunction } from './functions';
import { QUICK_CARD, SCOUT_CARD } from './heroExpedition';
import { UNKNOWN } from './items';
import { translator } from './languages';
import { MINER_CARD } from './mine';
import { notices } from './notices';
import { ruleText } from './rules';
import { inEnglish, say, sayings } from './say';
import { DRAGON_ALTAR, DRAGON_CARD } from './summon';
import { ways } from './ways';
import { welfare } from './welfare';

/**
 * Loads the client's code as plain strings, without running it. Tests and `samples.ts` are left
 * out, so that what they mention doesn't count as used by the client.
 */
const sources = import.meta.glob<string>(['../../src/**/*.ts', '!**/*.test.ts', '!**/samples.ts'], {
  query: '?raw',
  import: 'default',
  eager: true,
});

// Has to run before the tests, which go through the tables by `keys` and `values`.
openTables();

/**
 * A function rather than a constant, so the keys are read when a test asks for them.
 */
const textKeys = () => [...q_lang.keys(), ...Object.keys(pageTables('en').q_login_desc)];

test('every text that the client asks for by its key is there', () => {
  const known = new Set([...textKeys(), ...Object.keys(ownTexts)]);
  // Finds only keys written as literals in single quotes, as in `lang('552')`. A key held in a
  // variable passes unnoticed here.
  const asked = Object.values(sources).flatMap(code =>
    [...code.matchAll(/\blang(?:List)?\('([^']+)'/g)].map(([, key]) => key),
  );
  // Without this, a pattern that no longer matches the sources would leave an empty list, and the
  // test would pass without checking anything.
  expect(asked.length).toBeGreaterThan(0);
  expect([...new Set(asked)].filter(key => !known.has(key))).toEqual([]);
});

test('every help page that the client asks for by its number has its text', () => {
  // Maps the number of a page to the ids of its parts, separated by commas.
  const pages = new Map(
    rowsOf(q_help_main).map(({ q_id, q_contents }) => [Number(q_id), String(q_contents)]),
  );
  // Parts with an empty text are left out, so they count as missing.
  const texts = new Set(rowsOf(q_help_content).flatMap(({ q_id, q_content }) => (q_content ? [q_id] : [])));
  // Numbers are gathered from two forms: constants whose names end in `HELP`, `Help` or
  // `helpOfItem`, where each number of two or more digits up to the semicolon counts, and fields
  // like `help: 1234,` with exactly four digits. Only one of the two groups is set in a match,
  // hence the `??`.
  const named = Object.values(sources).flatMap(code =>
    [...code.matchAll(/const \w*(?:HELP|Help|helpOfItem)\b[^=]*=([^;]*);|\bhelp: (\d{4}),/g)].flatMap(
      ([, constant, field]) => (constant ?? field).match(/\b\d{2,}\b/g) ?? [],
    ),
  );
  expect(named.length).toBeGreaterThan(20);
  // A page that doesn't exist gives undefined and is reported just like a page that lacks one of
  // its parts.
  const isThere = (id: string) =>
    pages
      .get(Number(id))
      ?.split(',')
      .every(part => texts.has(part));
  expect([...new Set(named)].filter(id => !isThere(id))).toEqual([]);
});

test('texts that no other server has are brought along', () => {
  // The path is relative, so the tests have to be started from the root of the project. Keys are
  // separated by any white space.
  const servers = new Set(readFileSync('sandbox/content/serverKeys.txt', 'utf8').split(/\s+/));
  // Casts a wider net than the first test: any quoted string or bare number in the client counts
  // as naming a key. Keys that reach `lang` through a variable or a table are caught this way.
  const named = new Set(
    Object.values(sources).flatMap(code =>
      [...code.matchAll(/['"`]([^'"`\n]+)['"`]|\b(\d+)\b/g)].map(([, text, number]) => text ?? number),
    ),
  );
  // What remains is a key that the sandbox defines, the client mentions and the list of server
  // keys lacks.
  expect(
    textKeys().filter(key => named.has(key) && !servers.has(key)),
    'these texts belong into src/data/ownTexts, or, if every server has them, into serverKeys.txt',
  ).toEqual([]);
});

test('pictures that no other resource server has are brought along, too', () => {
  // Both lists have one picture on each line; trimming removes the line break at the end, which
  // would otherwise add an empty name.
  const listed = (whose: string) =>
    readFileSync(`sandbox/art/${whose}Pictures.txt`, 'utf8').trim().split('\n');
  const own = listed('own');
  expect(own.filter(isGuessed), 'nothing in sandbox/art says what these show').toEqual([]);
  // Own pictures are listed with their folders and compared by file name alone. A path without a
  // slash stays whole, because `lastIndexOf` then gives -1 and the cut starts at 0.
  const known = new Set([...listed('server'), ...own.map(path => path.slice(path.lastIndexOf('/') + 1))]);
  // The lookbehind skips names that are partly computed: in a template, what follows `}` is only
  // the tail of a name and can't be looked up.
  const named = Object.values(sources).flatMap(
    code => code.match(/(?<![\w}$-])[\w-]+\.(?:png|jpg)\b/g) ?? [],
  );
  // Icons of function buttons don't appear in the sources as file names, so they are asked for
  // here. Functions without an icon drop out, and `.png` is added below.
  const buttons = q_funcopen.keys().map(getIcon).filter(Boolean);
  expect(
    [...new Set([...named, ...buttons.map(name => `${name}.png`)])].filter(name => !known.has(name)),
    'these belong into ownPictures.txt, or, if every server has them, into serverPictures.txt',
  ).toEqual([]);
});

test('rows name nothing that is not there', () => {
  const items = new Set(q_item.keys());
  // Gathers ids from shops, from both sides of the trade, and from gifts and rewards, whose
  // strings hold pairs of id and amount. In `-2,50` only the -2 matters.
  const handedOut = [
    ...q_shop.values().flatMap(({ q_item_id, q_cost_id }) => [q_item_id, q_cost_id]),
    ...q_gift.values().flatMap(({ q_gift_data }) => numberPairs(q_gift_data).map(([id]) => id)),
    ...[...q_exped_target_reward.values(), ...q_first_charge.values()].flatMap(({ q_reward }) =>
      numberPairs(q_reward).map(([id]) => id),
    ),
  ];
  expect(
    handedOut.filter(id => !items.has(id)),
    'items that are handed out and not defined',
  ).toEqual([]);

  // Fails for an item whose description row is missing as well as for one whose text is empty.
  // `UNKNOWN` is exempt.
  expect(
    q_item
      .values()
      .filter(({ q_id, q_use_descid }) => q_id !== UNKNOWN && !q_item_desc.find(q_use_descid)?.q_use_desc),
    'items that need a description',
  ).toEqual([]);

  const skills = new Set(q_skill.keys());
  // `q_skillId` holds pairs, too, and the first number of each is the skill.
  const learnt = q_god.values().flatMap(({ q_skillId }) => numberPairs(q_skillId).map(([id]) => id));
  expect(
    learnt.filter(id => !skills.has(id)),
    'skills of heroes that belong into skills.ts',
  ).toEqual([]);

  const stages = new Set(q_expedition_stage.keys());
  expect(q_office.values().filter(({ q_stage }) => !stages.has(q_stage))).toEqual([]);

  // The wider type lets `includes` take any string, not just the names that are known to the
  // compiler.
  const pictures: readonly string[] = thingNames;
  const icons = [
    ...q_item.values().map(item => item.q_icon_id),
    ...q_skill.values().map(skill => skill.q_icon),
  ];
  const faces = [...faceNames, ...creatureNames];
  // For things, only the part before the first hyphen has to be drawn, so variants such as `gem-2`
  // and `gem-3` need just `gem`. A face must match in full. Items and skills without an icon are
  // skipped below.
  const isDrawn = (icon: string) => pictures.includes(icon.split('-')[0]) || faces.includes(icon);
  expect(
    icons.filter(icon => icon && !isDrawn(icon)),
    'icons that sandbox/art/things and faces.ts lack',
  ).toEqual([]);
  // Heroes must have a face, and an empty icon isn't skipped here.
  expect(q_god.values().filter(({ q_icon }) => !faces.includes(q_icon))).toEqual([]);
});

test('who looks for a thing where its card sends him finds it there', () => {
  // The keys are names in `ways`, which gives the number that cards use for the place. The tables
  // are those whose rewards can be had there.
  const places = {
    tasks: [tasks.q_daily_task, tasks.q_daily_reward, tasks.q_weekly_task, tasks.q_weekly_reward],
    story: [tasks.q_chaptertarget, tasks.q_chaptertask],
    stages: [q_exped_target_reward],
    calendar: [q_sign_reward],
  };
  for (const [name, tables] of Object.entries(places)) {
    // The tables name the column differently, so whichever of the two is present is taken.
    const rewards = tables.flatMap(rowsOf).map(row => String(row.q_reward ?? row.q_rewards));
    const found = new Set(rewards.flatMap(numberPairs).map(([id]) => id));
    const way = String(ways[name as keyof typeof places]);
    // `q_dropid` is split before comparing, so way 12 isn't found in `112`.
    const named = q_item.values().filter(({ q_dropid }) => q_dropid.split(',').includes(way));
    // At least one card must point to the place, or the check below would have nothing to compare.
    expect(named.length, name).toBeGreaterThan(0);
    // Works in one direction only: a card may not promise what the place lacks, but a reward that
    // no card mentions is no failure.
    expect(
      named.filter(({ q_id }) => !found.has(q_id)).map(({ q_name }) => q_name),
      name,
    ).toEqual([]);
  }
});

test('enemies, dungeons, boxes and summonings bring what cards say of them', () => {
  // These tables keep their goods in different columns, so the chosen rows are turned into text
  // and the id is searched for in that.
  const of = (table: { name: string }, isMeant = (_id: number) => true) =>
    JSON.stringify(rowsOf(table).filter(row => isMeant(Number(row.q_id))));
  // Takes the first row of a dungeon to stand for the rest, and follows its `q_win_id` to the row
  // of what is won.
  const wonIn = (dungeon: typeof q_wing_sglzone) =>
    of(q_sgl_zone_drop, id => id === Number(dungeon.values()[0].q_win_id));
  // Partial, as other ways aren't tested here. A summoning counts its draws and its awards
  // together, since an item may come from either.
  const places: Partial<Record<keyof typeof ways, string>> = {
    campaign: of(q_sgl_zone_drop, id => !!q_expedition_stage.find(id)),
    stoneDungeon: wonIn(q_wing_sglzone),
    gemDungeon: wonIn(q_evolution_sglzone),
    gearDungeon: wonIn(q_arm_sglzone),
    luckyChest: of(q_random_item, id => id === Box.lucky),
    smithsBag: of(q_drop_item, id => id === Box.smiths),
    fairgroundBox: JSON.stringify(wheelPrizes),
    jewelBox: of(q_random_item, id => id === Box.jewels),
    armSummon: of(q_luckdraw) + of(q_godemblem_award),
    dragonSummon: of(q_luckdraw) + of(q_dragon_award),
  };
  for (const [name, goods] of Object.entries(places)) {
    const way = String(ways[name as keyof typeof ways]);
    // Items with ids of 0 or below are left out.
    const named = q_item
      .values()
      .filter(({ q_id, q_dropid }) => q_id > 0 && q_dropid.split(',').includes(way));
    expect(named.length, name).toBeGreaterThan(0);
    expect(
      named.filter(({ q_id }) => !goods.includes(String(q_id))).map(({ q_name }) => q_name),
      name,
    ).toEqual([]);
  }
});

test('every text has a Russian one', () => {
  // Rules and notices are added by hand; the rest comes from the sheets.
  const texts = [
    ruleText('tessanlicense', 'en')!,
    ...notices('en').flatMap(({ title, content }) => [title, content]),
  ];
  // The callback hands each text back unchanged, so the sheets are only read.
  sheetTexts(text => {
    texts.push(text);
    return text;
  });
  // English texts have words with a capital letter; names of pictures, files and views don't.
  const isEnglish = (text: string) => /\b[A-Z][a-z]*\b(?![/#])/.test(text);
  const russian = translator('ru');
  // A text fails if its Russian version still has an English word with a capital, or is empty
  // though the original isn't. `VIP` passes, because the pattern allows only small letters after
  // the first capital.
  expect(
    [...new Set(texts)].filter(text => isEnglish(russian(text)) || (text && !russian(text))),
    'these need `say`, or `sayAll` where they are put together',
  ).toEqual([]);
});

test('different things have different Russian names, too', () => {
  const names = rowsOf(q_item).map(({ q_name }) => String(q_name));
  const russian = names.map(translator('ru'));
  // `indexOf` finds the first thing with the same Russian name, and the English names of the two
  // have to agree. Two items that share both names are therefore allowed.
  expect(
    russian.filter((name, i) => inEnglish(names[russian.indexOf(name)]) !== inEnglish(names[i])),
  ).toEqual([]);
});

// For each name found in an English sentence, the Russian sentence must contain the beginnings of
// the words of the Russian name. «Звёздный лабиринт» is cut to «звёзд» and «лабир»; words under
// three letters are ignored.
test('a Russian text calls things and modes by their names', () => {
  // One word may stand for much: "Honour", "Trial", "Masters".
  const modes = rowsOf(q_sglzone_cfg).map(({ q_zone_name }) => String(q_zone_name));
  const things = rowsOf(q_item).map(({ q_name }) => String(q_name));
  const names = [...modes.filter(name => name.includes(' ')), ...things.filter(name => name !== 'Honour')];
  // Only the beginnings of words stay the same in other cases: "Звёздный лабиринт", "в звёздном лабиринте".
  const beginnings = (name: string) =>
    (name.toLowerCase().match(/[а-яё]{3,}/g) ?? []).map(word => word.slice(0, clamp(word.length - 3, 2, 5)));
  const renamed = [...new Set(names.filter(Boolean))].flatMap(name => {
    // Matches the name as a whole word in any case, with or without a plural s, so `Potions` also
    // finds `potion`. The apostrophes in the lookarounds keep out possessives such as `potion’s`.
    const isNamed = new RegExp(`(?<![\\w’'])${inEnglish(name).replace(/s$/, '')}s?(?![\\w’'])`, 'i');
    const russian = translator('ru')(name);
    // The name alone may be shorter on a small button.
    return sayings()
      .filter(([english]) => isNamed.test(english) && english !== inEnglish(name))
      .filter(([english, text]) => {
        const isThere = (part: string) => text.toLowerCase().includes(part);
        // Under the icon of a pass there is room for one word of its mode.
        return !(english.endsWith(' pass')
          ? beginnings(russian).some(isThere)
          : beginnings(russian).every(isThere));
      })
      .map(([english, text]) => `${english}: ${text} (${russian})`);
  });
  // Each entry shows the English text, its Russian one and the expected name.
  expect(renamed).toEqual([]);
});

test('one English text with two meanings has two Russian ones', () => {
  // The third repeats the first on purpose: a second meaning in between must not change what the
  // first pair gives.
  const texts = [say('Spring', 'Весна'), say('Spring', 'Родник'), say('Spring', 'Весна')];
  // Whatever tells the meanings apart must not show in English.
  expect(texts.map(translator('en'))).toEqual(['Spring', 'Spring', 'Spring']);
  expect(texts.map(translator('ru'))).toEqual(['Весна', 'Родник', 'Весна']);
});

test('no privilege is sold before it helps, and their page opens with the first of them', () => {
  // Throws if the function doesn't exist, so a wrong number can't pass as a level.
  const opens = (functionId: number) => q_funcopen.get(functionId)!.q_needlv;
  // Pairs each card with the function in which it is of use. Two of them belong to 604.
  const helpsWith = {
    [SCOUT_CARD.id]: 604,
    [QUICK_CARD.id]: 604,
    [DRAGON_CARD]: DRAGON_ALTAR,
    [MINER_CARD]: 1491,
  };
  const sold = q_privilege.values().map(({ q_id, q_limit }) => [q_id, q_limit]);
  // Compares the full list, so a card that is added to the table needs an entry above. Numeric
  // object keys are listed in ascending order, and the table has to give its cards in that order,
  // too.
  expect(sold).toEqual(Object.entries(helpsWith).map(([id, functionId]) => [Number(id), opens(functionId)]));
  // The page must open neither later than the first card, which would hide it, nor earlier, when
  // there would be nothing to buy.
  expect(opens(welfare.privileges.id)).toBe(Math.min(...sold.map(([, level]) => level)));
});

test('whoever sees the tasks of the day has enough of them for all its boxes', () => {
  // The worst case is a player who has only just reached the level of the button, with the fewest
  // tasks open.
  const level = levelOfFunction(TaskFunction.button);
  const open = tasks.q_daily_task.values().filter(({ q_need_minLv }) => q_need_minLv <= level);
  // Points for doing each of those tasks; every box has to be within reach of this sum.
  const points = sum(open.map(({ q_activeValue }) => q_activeValue));
  for (const box of tasks.q_daily_reward.values()) expect(points).toBeGreaterThanOrEqual(box.q_activeValue);
});
