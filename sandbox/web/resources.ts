import { dataSheet } from '../content';
import type { Language } from '../content/languages';
import { file, missing, type Reply } from './replies';

/** A file of the game's resources. Most are made when somebody first asks for them. */
export function resource(path: string, language: Language): Reply {
  const [, folder, name] = /^res\/(?:(\w+)\/)?(.*)$/.exec(path) ?? [];
  if (folder === 'data') {
    const tables = dataSheet(name, language);
    return tables === undefined ? missing : file(name, tables);
  }
  if (folder === 'jsd') return file('.json', '{}');
  return missing;
}
