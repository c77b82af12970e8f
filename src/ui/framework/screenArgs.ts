/**
 * What each dialog takes, by its number. A feature adds its own in its `index.ts`; `registerDialog` holds the entry
 * against the dialog's `fill`, and `openDialog` against every opener. With `| null` the arguments may be left out.
 *
 *     declare module '../../framework/screenArgs' {
 *       interface DialogArgs {
 *         [Type.FreshPage]: import('./freshPage').FreshPageArgs;
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: grows by declaration merging
export interface DialogArgs {}

/** The same for the `args` with which a page is opened. Every page also opens without them. */
// biome-ignore lint/suspicious/noEmptyInterface: grows by declaration merging
export interface PageArgs {}

/** What a link names after its function. Any page that a link leads to may find this in place of its own `args`. */
export type LinkValues = readonly (number | string)[];

/** What the screen of this number takes; of several numbers, what all of them take. Anything, where none is declared. */
type ArgsIn<Declared, Type extends number> = (
  Type extends keyof Declared
    ? (args: Declared[Type]) => void
    : (args: unknown) => void
) extends (args: infer Args) => void
  ? Args
  : never;

export type ArgsOfDialog<Type extends number> = ArgsIn<DialogArgs, Type>;
export type ArgsOfPage<Type extends number> = ArgsIn<PageArgs, Type>;

/** A dialog with its arguments, for code that chooses one of several. `openAnyDialog` opens it. */
export type DialogOpening = {
  [Type in keyof DialogArgs]: [type: Type, args: DialogArgs[Type]];
}[keyof DialogArgs];

/** The number that a page was opened with, by code or as the first value of a link. */
export function numberIn(args: unknown): number | undefined {
  const first: unknown = Array.isArray(args) ? args[0] : args;
  return typeof first === 'number' ? first : undefined;
}
