/** The statuses that code asks for by number. All are in `statusTable.ts`. */
export const StatusId = {
  Nothing: 100,
  Injure: 101,
  HolyInjure: 106,
  DynamicDmgAdd: 605,
  AddBuffs: 706,
  Script: 901,
} as const;
