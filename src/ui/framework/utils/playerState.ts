/*
 * Tells whether the player has a guild; without character data, false.
 */
import { services } from '../../../framework/services';

export function hasGuild(): boolean {
  return !!services.data.CharactorInfo?.guild;
}
