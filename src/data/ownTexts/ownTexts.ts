/** Texts by their keys. A list has its parts. Players of other languages read English. */
export type OwnTexts = Readonly<Record<string, Spoken<string> | Spoken<readonly string[]>>>;

interface Spoken<Words> {
  readonly en: Words;
  readonly ru: Words;
}
