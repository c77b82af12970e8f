import { cfg } from '../framework/cfg';
import { services } from '../framework/services';
import { plain, serverLabel, substr } from '../framework/utils/text';
import { GameConfig } from './gameConfig';
import { I18nMgr } from './i18nMgr';

/** A server's number before a name: "[1001]". */
const SERVER_TAG = /\[\d+\S?\]/g;

/** A player's or guild's name as screens show it: without its server, or with "[S1001]", not too long, and plain. */
export function CutName(name: string | null | undefined, showServer = false, length = 0): string {
  if (!name) return '';
  const tagged = showServer
    ? name.replace(SERVER_TAG, tag => tag.replace(/\d+/, id => serverLabel(id)))
    : name.replace(SERVER_TAG, '');
  const shown = I18nMgr.Instance.parseLocName(tagged);
  return plain(length > 0 && cfg.language !== 'cn' ? substr(shown, length) : shown);
}

/** Rewrites the players' names among the values of a prompt. They are those that begin with a server. */
export function filterName(values: string[]): void {
  values.forEach((value, i) => {
    if (/^\[\d+\S?\]./.test(value)) values[i] = CutName(value);
  });
}

/** Tells the limits below. */
export const NAME_LENGTH_PROMPT = 30;

/** How short and how long a role's name may be, in letters of the player's language. */
export function nameLimits(): string[] {
  const { minCharLen, maxCharLen } = services.limits;
  const unitsPerLetter = GameConfig.IS_CJK_LANGUAGE ? 2 : 1;
  return [minCharLen, maxCharLen].map(length => String(length / unitsPerLetter));
}

/** What the prompt that tells why a login or a new role is refused leaves open. */
export const valuesOfRefusal = (reason: number): string[] =>
  reason === NAME_LENGTH_PROMPT ? nameLimits() : [];
