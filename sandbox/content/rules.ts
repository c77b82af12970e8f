/*
 * Keeps the long texts of the login screen by name, and gives one in the language asked for, or
 * undefined for a name it doesn't know.
 */
import { type Language, translator } from './languages';
import { say } from './say';

/**
 * The whole text, blank lines included, is the key to its Russian, so both are edited as one
 * piece.
 */
const terms = say(
  `[color=#ffd97a]Terms of play[/color]

1. Be kind to the goblins. They are new here, too.

2. What you find in a chest is yours. The chest is not.

3. Whoever wakes the stone giant sings him back to sleep.

4. This is a small world for trying things out. It runs on your own machine, and nothing that you do here leaves it.`,
  `[color=#ffd97a]Правила игры[/color]

1. Будьте добры к гоблинам. Они здесь тоже недавно.

2. Что нашли в сундуке, то ваше. Сундук не ваш.

3. Кто разбудил каменного великана, тот и поёт ему колыбельную.

4. Это маленький мир для проб. Он живёт на вашем компьютере, и ничто из того, что вы здесь делаете, его не покинет.`,
);

/** Texts of the login screen that are files of their own. */
const rules: Readonly<Record<string, string>> = { tessanlicense: terms };

/**
 * Object.hasOwn keeps out inherited names: "toString" gives undefined and not a function.
 */
export const ruleText = (name: string, language: Language): string | undefined =>
  Object.hasOwn(rules, name) ? translator(language)(rules[name]) : undefined;
