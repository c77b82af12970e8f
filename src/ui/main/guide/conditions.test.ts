/*
 * Checks the rules by which guide steps are chosen: the conditions that let a step begin or be
 * skipped, the search for a step by condition or level, and the table in which steps wait.
 * `beforeEach` builds one fixed state of the game, against which the condition texts are read;
 * values of the moment come in as `param` and `globalParam`. A text holds conditions as
 * "type,arguments", separated by semicolons.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { given, givenClient } from '../../../../test/given';
import { type GuideStep, q_guide } from '../../../data/config/guideTables';
import { q_sglzone_cfg } from '../../../data/config/zoneTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GameCenter } from '../../../fight/entry/gameCenter';
import { H5Console } from '../../../framework/h5Console';
import { GodPictorialInfo } from '../../../protocol/godRecords';
import { ItemInfo } from '../../../protocol/itemRecords';
import { GuideCmd, GuideCmdTriggerInput } from './guideCmd';
import { type GameValues, GuideCmdConditionStorage, type TriggerValues } from './guideConditions';
import { getGuideByCondition } from './guideCondUtils';
import { TriggerType } from './guideProto';
import { stepOfLevel } from './guideSystem';
import { progress } from './progress';
import { TriggerTable } from './triggerTables';

const copyTryGod = 31;
const god = (modelId: number, level: number) =>
  new GodPictorialInfo({ modelId, level, godId: BigInt(modelId) });

/** A step that is asked, but never runs. */
function command(texts: Partial<GuideStep>): GuideCmd {
  given(q_guide, [{ q_guideId: 1, ...texts }]);
  const made = new GuideCmd({ prepareTables() {}, _openUI() {}, _showGuide() {} });
  made.setCfg(q_guide.get(1)!);
  return made;
}

beforeEach(() => {
  // Item 7 lies in two stacks, so its count has to be added up: "6,7,4,1" holds with 5 in all,
  // though neither stack has 4.
  const bag = [new ItemInfo({ itemModelId: 7, num: 3 }), new ItemInfo({ itemModelId: 7, num: 2 })];
  given(q_sglzone_cfg, [{ q_zoneid: copyTryGod, q_clientFlag: 'copyTryGod' }]);
  // Functions below 200 count as open: "10,1,101,102" holds, "10,1,101,201" fails because of 201.
  givenClient({
    BagPack: bag,
    FuncOpenData: { funcHasOpen: (id: number) => id < 200 },
    RechargeNode: { getRechargeState: (stage: number) => (stage > 2 ? 0 : 1) },
    getSociDataByType: () => undefined,
    SacrificeData: undefined,
  } as never);
  // Hero 30001 has level 12, so "4,12,30005,30001" holds through him and "4,13,30001" fails; 30005
  // isn't owned, so "4,1,30005" fails at any level.
  vi.spyOn(GodDataCtrl.Instance, 'GodPicInfos', 'get').mockReturnValue([god(30001, 12), god(30002, 40)]);
  vi.spyOn(GodDataCtrl.Instance, 'getMaxPowerGod').mockImplementation(choice =>
    choice === 1 ? god(30002, 40) : undefined,
  );
  // A plain field that `restoreAllMocks` doesn't reset, hence set before each test.
  GameCenter.autoUseBigSkill = true;
});
afterEach(() => vi.restoreAllMocks());

// The rows of type 2 change one thing at a time: with another hero, no hero or no stage the
// condition fails.
it.each<[text: string, holds: boolean, trigger?: TriggerValues, game?: GameValues]>([
  ['', true],
  ['2,1001,30001', true, { useSkillGodId: 30001 }, { nowHookStageId: 1001 }],
  ['2,1001,30001', false, { useSkillGodId: 30002 }, { nowHookStageId: 1001 }],
  ['2,1001,30001', false, {}, { nowHookStageId: 1001 }],
  ['2,1001,30001', false, { useSkillGodId: 30001 }],
  ['3,1', true, {}, { nowHookStageId: 20001 }],
  ['3,2', false, {}, { nowHookStageId: 20001 }],
  ['4,12,30005,30001', true],
  ['4,13,30001', false],
  ['4,1,30005', false],
  ['5,2,2;6,7,4,1', true],
  ['5,1,3', false],
  ['6,7,5,2;7,0,2', true],
  ['6,8,1,1', false],
  ['10,1,101,102', true],
  ['10,1,101,201', false],
  ['10,2,201', true],
  ['10,2,101', false],
  ['10,3,201', true],
  ['11,40', true],
  ['11,39', false],
  ['15,1', true],
  ['15,0', false],
  ['17', false],
  [`20,${copyTryGod},30001,30002`, true, { useSkillGodId: 30002 }],
  [`20,${copyTryGod},30001`, false, { useSkillGodId: 30002 }],
  ['21,1', false],
  ['21,2', true],
  ['21,3', false],
  ['24,1,40,2', true],
  ['24,2,1,1', false],
  ['25,2', true],
])('a step with the conditions "%s" may begin: %s', (q_trigCond, holds, param = {}, globalParam = {}) => {
  const input = new GuideCmdTriggerInput({ param, globalParam });
  expect(command({ q_trigCond })._isAllConditionEnough(input)).toBe(holds);
});

// One condition that holds is enough here, and its place picks the number: "5,2,2" stands second
// and gives 502. With a single number in `q_skipId` that one is taken.
it.each([
  ['', '501', false, 0],
  ['5,9,1;5,2,2', '501,502', true, 502],
  ['5,9,1;5,2,2', '501', true, 501],
  ['5,9,1', '501', false, 0],
])('conditions "%s" skip a step to "%s": %s', (q_skipCond, q_skipId, canSkip, skipId) => {
  const input = new GuideCmdTriggerInput();
  expect(command({ q_skipCond, q_skipId }).onSkipGuide(input)).toEqual({ canSkip, skipId });
});

it('there are 24 types of conditions; another one is told, and counts as met', () => {
  const log = vi.spyOn(H5Console, 'log').mockImplementation(() => {});
  const known = Array.from({ length: 30 }, (_, i) => GuideCmdConditionStorage.Instance.getCondition(i));
  expect(known.filter(Boolean)).toHaveLength(24);
  // Asking for number 26 in the loop above has written this line.
  expect(log).toHaveBeenCalledWith('未添加引导条件：26');
  expect(command({ q_trigCond: '26,1' })._isAllConditionEnough(new GuideCmdTriggerInput())).toBe(true);
});

it('finds the step that belongs to the hero of a trial', () => {
  given(q_guide, [
    { q_guideId: 1 },
    { q_guideId: 2, q_trigCond: `20,${copyTryGod},30001` },
    { q_guideId: 3, q_trigCond: `20,${copyTryGod},30002` },
  ]);
  const input = {
    cfgIndex: 0,
    conditionIndex: 0,
    inputParam: { useSkillGodId: 30002 },
    globalParam: {},
  } as const;
  // Row 2 has the same type and zone but names hero 30001, so the hero decides.
  expect(getGuideByCondition(20, input)?.q_guideId).toBe(3);
  expect(getGuideByCondition(2, input)).toBeUndefined();
});

// The highest lesson already reached counts: 17 gives 15, not 20, and 5 lies below the first.
it.each([
  [17, 15],
  [20, 20],
  [90, 20],
  [5, undefined],
])('the lesson of level %i is that of level %s', (level, lesson) => {
  given(
    q_guide,
    [10, 15, 20].map(q_trigLv => ({ q_guideId: q_trigLv, q_trigLv })),
  );
  expect(stepOfLevel(level)?.q_trigLv).toBe(lesson);
});

it('steps wait under what they wait for, until they are done', () => {
  const waits = (q_guideId: number, q_isMustGuide: number, q_groupId = q_guideId) => ({
    q_guideId,
    q_groupId,
    q_isMustGuide,
    q_triggerType: TriggerType.codeModel,
    q_triggerOperate: 5,
  });
  given(q_guide, [waits(1, 0), waits(2, 0), waits(3, 1), waits(4, 1, 3), waits(5, 1)]);
  // Shared by all tests of this module, so it is emptied again at the end.
  progress.completeGuideGroups = [5];
  const table = new TriggerTable(TriggerType.codeModel);
  const ids = () => table.get(5).map(step => step.q_guideId);
  table._setModelIdInfo(2);
  // Step 1 lies before the starting step 2, and 5 belongs to a finished group. The second argument
  // brings 5 back, but not 1.
  expect(ids()).toEqual([2, 3, 4]);
  table._setModelIdInfo(2, true);
  expect(ids()).toEqual([2, 3, 4, 5]);
  // One of a group takes the group's first with it.
  table._removeGuideModelIdInfo(q_guide.get(4)!);
  table._removeGuideModelIdInfo(q_guide.get(2)!);
  // Step 4 belongs to group 3, so step 3 went and 4 itself is still listed.
  expect(ids()).toEqual([4, 5]);
  progress.completeGuideGroups = [];
});
