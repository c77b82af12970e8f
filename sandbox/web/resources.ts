import { drawPicture } from '../art';
import { packageFile, packageSheet } from '../art/packages';
import { dataSheet } from '../content';
import type { Language } from '../content/languages';
import { generateModels } from '../models';
import { file, json, missing, type Reply } from './replies';

let models: Map<string, Uint8Array> | undefined;

/** A file of the game's resources. Each is made when somebody first asks for it. */
export function resource(path: string, language: Language): Reply {
  const name = path.slice(path.lastIndexOf('/') + 1);
  if (path.startsWith('res/d/')) {
    models ??= generateModels();
    const model = models.get(path);
    return model ? file(name, model) : missing;
  }
  if (path.startsWith('res/data/')) {
    const tables = dataSheet(name, language);
    return tables === undefined ? missing : file(name, tables);
  }
  // What the game may forget after a fight. Here it keeps everything.
  if (path.startsWith('res/jsd/')) return json({});

  const [, packageName, isSheet] = /^res\/ui\w*\/(\w+?)(_atlas\w*\.png|\.fui)$/.exec(path) ?? [];
  if (packageName) {
    return isSheet === '.fui' ? json(packageFile(packageName)) : drawing(packageSheet(packageName));
  }
  return /\.(png|jpg)$/.test(name) ? drawing(drawPicture(path.slice('res/'.length))) : missing;
}

/** The game asks for PNG and JPEG files, and takes drawings as well. */
const drawing = (svg: string) => file('.svg', svg);
