/*
 * Turns the detail of the cash-back activity into one flat record. `readCashBack` finds the
 * activity's id and detail, sorts its missions by model type and reads numbers and texts out of
 * their widgets, with defaults where something is absent. The remaining functions interpret the
 * button widgets of those same missions.
 */
import { ActivityType } from '../../../data/nodes/activities/activityKinds';
import { paramsAt } from '../../../data/nodes/activities/widgetParams';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { toNumber } from '../../../framework/utils/text';
import type { ActivityMissionInfo } from '../../../protocol/activities';
import type { PartDetails } from '../../common/activities/partDetails';

const Mission = { login: 2036, packet: 2037, gear: 2038 } as const;
const COUNTDOWN = 2;

// The widgets of each kind of mission.
export const Login = { days: 1, balance: 2, button: 3 } as const;
export const Packet = { mark: 1, amount: 2, button: 3 } as const;
export const Gear = {
  amount: 1,
  rewards: 2,
  firstCondition: 3,
  secondCondition: 4,
  payout: 5,
  button: 6,
} as const;

export const PacketState = { due: 2, opened: 3, later: 4 } as const;
export const GearState = { notYet: 1, due: 2, taken: 3, toExchange: 4 } as const;

/** The cash-back activity as it stands. Everything is empty until its detail has come. */
export interface CashBack {
  id: bigint | undefined;
  isTold: boolean;
  /** In server time. */
  endTime: number;
  days: string;
  balance: string;
  login: ActivityMissionInfo | undefined;
  packets: ActivityMissionInfo[];
  gears: ActivityMissionInfo[];
}

export function readCashBack(details: PartDetails): CashBack {
  const listed = services.data.ActivityNode.getActivityIdByType(ActivityType.cashBack);
  const detail = details.get(listed);
  const missions = (modelType: number) => detail?.missions.filter(one => one.modelType === modelType) ?? [];
  // Only the first login mission counts; without one this is undefined, and the days and the
  // balance fall back to their defaults.
  const login = missions(Mission.login).at(0);
  // The countdown is in seconds and runs from the moment of reading: 90 gives the server time plus
  // 90000 ms. For the balance an empty text also becomes 0.00, whereas the days fall back to 0
  // only when the parameter is absent.
  return {
    id: listed,
    isTold: !!detail,
    endTime: toNumber(paramsAt(detail?.activityWidgets ?? [], COUNTDOWN)[1]) * 1000 + GameUtils.ServerTime,
    days: paramsAt(login?.widgets ?? [], Login.days)[1] ?? '0',
    balance: paramsAt(login?.widgets ?? [], Login.balance)[1] || '0.00',
    login,
    packets: missions(Mission.packet),
    gears: missions(Mission.gear),
  };
}

/** A button's first parameter says which of the others is in force, and each of those begins with its state. */
export const buttonState = (params: readonly string[]): number =>
  toNumber(params[toNumber(params[0])]?.split('_')[0]);

/**
 * Compares the first parameter itself, while `buttonState` follows it to another one: of the
 * parameters 2, 5_1 and 3_8 this sees the 2 and says due, and `buttonState` goes on to 3_8 and
 * returns 3.
 */
export const isPacketDue = ({ widgets }: ActivityMissionInfo): boolean =>
  paramsAt(widgets, Packet.button)[0] === '2';

/**
 * Two values count for a gear, 2 and 4, again taken from the first parameter and compared as text.
 */
export const isGearDue = ({ widgets }: ActivityMissionInfo): boolean =>
  ['2', '4'].includes(paramsAt(widgets, Gear.button)[0]);
