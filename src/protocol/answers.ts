/** A request and its answer share the last digits, but for these: the lists of the mails and of the dragons. */
const DISTANCE = 100;
const OTHERS = [
  [112201, 112102],
  [244201, 244105],
];

/** The id of what answers a request. Some requests are never answered, and then no message has it. */
export const answerTo = (request: number): number =>
  OTHERS.find(([asked]) => asked === request)?.[1] ?? request - DISTANCE;

export const requestFor = (answer: number): number =>
  OTHERS.find(([, told]) => told === answer)?.[0] ?? answer + DISTANCE;
