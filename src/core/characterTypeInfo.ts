import { CharacterTypeInfo } from '../protocol/login';

/** Extra information for the login: "1" to "4" are levels of an outside membership, "8" is when the account began. */
export function getCharacterTypeInfo(key: string, value: string): CharacterTypeInfo {
  return new CharacterTypeInfo({ key, value });
}
