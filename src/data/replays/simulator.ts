/** Where `npm start -- --simulator` makes replays for the test command "&2monivideo", on the developer's own machine. */
export const SIMULATOR = { host: '127.0.0.1', port: 7775, path: '/replay' } as const;

export const simulatorOrigin = `ws://${SIMULATOR.host}:${SIMULATOR.port}`;
