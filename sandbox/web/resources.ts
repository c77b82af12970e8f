import { drawPicture } from '../art';
import { packageFile, packageSheet } from '../art/packages';
import { dataSheet } from '../content';
import type { Language } from '../content/languages';
import { ruleText } from '../content/rules';
import { mapDisposeLists, modelFile } from '../models';
import { soundFile } from '../sound';
import { file, json, missing, type Reply } from './replies';

type Make = (language: Language, ...parts: string[]) => Reply | undefined;

/** What the game's files are made from, by their path below "res/". The first pattern that fits counts. */
const makers: readonly (readonly [RegExp, Make])[] = [
  [/^data\/(.+)/, (language, name) => tables(name, language)],
  [/^d(?:_en)?\/.+/, (_, path) => maybe(path, modelFile(`res/${path.replace('d_en/', 'd/')}`))],
  // What the game may forget after a fight: the map. All else it keeps.
  [/^jsd\/disposeResMap/, () => json(mapDisposeLists())],
  [/^jsd\//, () => json({})],
  [/^ui\w*\/(\w+)\.fui$/, (_, name) => json(packageFile(name))],
  [/^ui\w*\/(\w+?)_atlas\w*\.png$/, (_, name) => drawing(packageSheet(name))],
  [/\.(?:png|jpg)$/, (_, path) => drawing(drawPicture(path))],
  [/^m\/.*?(\w+)\.(?:mp3|ogg)$/, (_, name) => file('.flac', soundFile(name))],
  [/^(\w+?)(?:_\w+)?\.txt$/, (language, name) => maybe('.txt', ruleText(name, language))],
];

/** A file of the game's resources. Each is made when somebody asks for it. */
export function resource(path: string, language: Language): Reply {
  const name = path.replace(/^res\//, '');
  for (const [pattern, make] of makers) {
    const [whole, ...parts] = pattern.exec(name) ?? [];
    if (whole !== undefined) return make(language, ...(parts.length ? parts : [name])) ?? missing;
  }
  return missing;
}

const writtenTables = new Map<string, Reply>();

/** Writing them takes a tenth of a second, in which nobody else is answered, and they never change. */
function tables(name: string, language: Language): Reply | undefined {
  const key = `${language}/${name}`;
  const reply = writtenTables.get(key) ?? maybe(name, dataSheet(name, language));
  if (reply) writtenTables.set(key, reply);
  return reply;
}

const maybe = (name: string, content: string | Uint8Array | undefined) =>
  content === undefined ? undefined : file(name, content);

/** The game asks for PNG and JPEG files, and takes drawings as well. */
const drawing = (svg: string) => file('.svg', svg);
