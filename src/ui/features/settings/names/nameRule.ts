import { GameConfig } from '../../../../core/gameConfig';
import { NAME_LENGTH_PROMPT, nameLimits } from '../../../../core/playerName';
import { services } from '../../../../framework/services';
import { checkNameStrLength, removeSpaceStr } from '../../../../framework/utils/text';

/** The name that was typed, if it has a good length. Else the player is told. */
export function checkedName(typed: string): string | undefined {
  const name = GameConfig.IS_CN_TW ? removeSpaceStr(typed) : typed;
  const length = checkNameStrLength(name);
  if (length >= services.limits.minCharLen && length <= services.limits.maxCharLen) return name;
  services.showPrompt(NAME_LENGTH_PROMPT, nameLimits());
  return undefined;
}
