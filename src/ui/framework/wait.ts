/** For what a screen waits. A screen that has it as a field ends it when the player comes anew, perhaps for another thing. */
export abstract class Wait {
  abstract end(): void;
}
