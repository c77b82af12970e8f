/** A request and its answer share the last digits, but for the panel of the dragons, which `ResDragonGetInfosMsg` fills. */
const DISTANCE = 100;
const DRAGON_PANEL = { request: 244201, answer: 244105 };

/** The id of what answers a request. Some requests are never answered, and then no message has it. */
export const answerTo = (request: number): number =>
  request === DRAGON_PANEL.request ? DRAGON_PANEL.answer : request - DISTANCE;

export const requestFor = (answer: number): number =>
  answer === DRAGON_PANEL.answer ? DRAGON_PANEL.request : answer + DISTANCE;
