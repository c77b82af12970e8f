import { readFile } from 'node:fs/promises';
import { join, normalize, sep } from 'node:path';
import { isLanguage, type Language, translator } from '../content/languages';
import type { World } from '../game';
import { RECORD_FOLDER, recordFile } from '../game/recordStore';
import { referee } from '../referee';
import { drawBout } from '../referee/drawBout';
import { simulated } from '../simulator';
import { complain, queryRealNamePlayer, realNameAuth } from './accountDesk';
import { controlScript, controlStyle } from './controlFiles';
import { control, controlPage, picturePage } from './controls';
import { hostScript } from './hostPage';
import { type Address, loginServer } from './loginServer';
import { file, html, json, locked, missing, type Reply } from './replies';
import { resource } from './resources';
import { moveRole } from './roleMoves';
import { answerShell } from './shell';
import { sponsorService } from './sponsorService';

/** Folders of what changes the world for all, or keeps them waiting while a whole fight is fought. */
const forOperators: ReadonlySet<string> = new Set(['sandbox', 'test-replays']);

interface Asker {
  /** His address, unless he is at this machine. */
  visitor?: string;
  isOperator?: boolean;
}

/** Everything that a browser can ask of the sandbox, by address. */
export class Site {
  language: Language = 'en';

  constructor(
    readonly world: World,
    /** Where the built client lies. */
    private readonly clientFolder: string,
  ) {}

  /** Only posts change something. What touches all players is for operators. */
  async answer(
    url: URL,
    isPost = false,
    body = '',
    { visitor = '', isOperator = true }: Asker = {},
  ): Promise<Reply> {
    const { hostname, port, protocol, searchParams } = url;
    const isSecure = protocol === 'https:';
    const address: Address = { host: hostname, port: Number(port) || (isSecure ? 443 : 80), isSecure };
    // Addresses are joined from parts that may both have a slash, and commands end in one.
    const parts = decodeURIComponent(url.pathname).split('/').filter(Boolean);
    // What is asked for in a language lies below its code.
    const chosen = parts[0] ?? '';
    const language = isLanguage(chosen) ? chosen : this.language;
    if (isLanguage(chosen)) parts.shift();
    const path = parts.join('/');
    const [folder = '', command = ''] = parts;
    if (!isOperator && forOperators.has(folder)) return locked;
    switch (folder) {
      case '':
      case 'index.html':
        return this.page();
      case 'host.js':
        return file(path, hostScript(this.language, this.world.switches));
      // Where a client with a resource server looks for its list of versions, and one without.
      case 'version':
      case 'version.json':
        return json({});
      case 'login-server':
        if (isPost && command === 'complain') return complain(body, visitor, this.world);
        if (isPost && command === 'realNameAuth') return realNameAuth(body, this.world);
        if (isPost && command === 'queryRealNamePlayer') return queryRealNamePlayer(body, this.world);
        if (command === 'transfer') return moveRole(parts[2] ?? '', searchParams, isPost, this.world);
        return loginServer(command, searchParams, address, this.world, language);
      case 'sponsorship':
        return isPost ? sponsorService(parts.slice(1), body, this.world) : missing;
      case 'translate':
        return json(translation(searchParams.get('q') ?? '', searchParams.get('tl') ?? ''));
      case 'shell': {
        const answer = isPost && answerShell(command, searchParams.get('argument') ?? '', this.world);
        return answer ? json(answer) : missing;
      }
      case 'sandbox':
        if (command === 'replay') return json(referee(drawBout(this.world.roll(1e9))).replay);
        if (command === 'controls.js') return file(command, controlScript);
        if (command === 'controls.css') return file(command, controlStyle);
        if (isPost) return html(controlPage(this, control(this, searchParams)));
        return html(command === 'pictures' ? picturePage() : controlPage(this));
      case RECORD_FOLDER: {
        const record = await recordFile(this.world, command);
        return record === undefined ? missing : file('.json', record);
      }
      case 'test-replays':
        return json(simulated(command));
      case 'res':
        return resource(path, language);
      default:
        return this.clientFile(path);
    }
  }

  useLanguage(code: string): void {
    if (!isLanguage(code)) throw new Error(`There is no language "${code}"`);
    this.language = code;
  }

  private async page(): Promise<Reply> {
    const page = await this.clientFile('index.html');
    return page.status === 200 ? page : html('The client is not built yet. Start it with "npm start".');
  }

  /** A file of the built client. No path leads out of its folder. */
  private async clientFile(path: string): Promise<Reply> {
    const place = normalize(join(this.clientFolder, path));
    if (!place.startsWith(this.clientFolder + sep) || path.includes('\0')) return missing;
    try {
      return file(path, await readFile(place));
    } catch {
      return missing;
    }
  }
}

/** The neighbours write English. What players have written themselves can’t be translated here. */
function translation(text: string, language: string) {
  const translated = isLanguage(language) ? translator(language)(text) : text;
  return translated !== text || language === 'en' ? { code: 1, text: translated } : { code: 0 };
}
