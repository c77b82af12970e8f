/** The heroes of both teams in the benches of a full fight. */
export const TEAMS = [
  [1001, 1003, 1002, 1004, 1006],
  [1008, 1005, 1010, 1012, 1009],
] as const;
