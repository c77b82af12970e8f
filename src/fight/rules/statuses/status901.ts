import { DelayCore, DelayTask, GameDelayTask } from '../../../d3/core/delayCore';
import { PointXZ } from '../../../d3/core/pointXZ';
import { JQ_Map } from '../../../framework/jqMap';
import type { Player3D } from '../../fighter/player3D';
import type { FightBuff } from '../buffs/fightBuff';
import { StatusScript } from '../commands/command';
import { StatusCmdKey } from '../commands/statusCmdKey';
import { StatusCmdRunner } from '../commands/statusCmdRunner';
import { isFightOver } from '../util/people';
import { BaseStatus } from './baseStatus';
import type { COMPOSITE_PARAMS, LIST_SETTINGS, NUMBER_SETTINGS } from './scriptKeys';
import { StatusResult } from './statusResult';
import type { TypedMap } from './typedMap';

type ScriptParams = Record<(typeof COMPOSITE_PARAMS)[number], number> & {
  /** The buff whose script runs, or that a dispel is about to remove. */
  buffFightBuff: FightBuff;
  buffAllInjure: number;
  buffTimeInjure: number;
  buffShield: number;
  buffAddTimeDic: JQ_Map<string, number>;
};

type RunSettings = Record<(typeof NUMBER_SETTINGS)[number], number> &
  Record<(typeof LIST_SETTINGS)[number], number[]>;

type Group = readonly StatusScript[];

/** Scripts that have been cut, by their text. */
const cutScripts = new Map<string, readonly Group[]>();

/**
 * Runs a script: "{command:value|value,command};{delay:500,command}". Groups are independent of one another.
 * The maps, the list and the position are never cleared: a passive skill finds them as its last run left them.
 */
export class Status901 extends BaseStatus {
  readonly savedPos = new PointXZ();
  /** Whom the last collecting command chose. Acting commands work on them. */
  m_playerList: Player3D[] = [];
  /** Two working numbers for commands. */
  m_calLeft = 0;
  m_calRight = 0;
  /** A buff counts the damage of its script through this. */
  onMakeInjure: ((amount: number) => void) | null = null;

  private readonly m_901paramMap = new JQ_Map() as TypedMap<ScriptParams>;
  private readonly m_runMap = new JQ_Map() as TypedMap<RunSettings>;

  extra() {
    this.reset();
    this.statusSucceed = false;
    const passes = this._skills ? this.conditionsHold() && this.rollSkillChance() : this.rollBuffChance();
    if (!passes) return;
    this.doScript((this._skills ?? this._buffs)?.q_doScript);
    this.statusSucceed = true;
  }

  /** A group that begins with a delay does not hold back the groups after it. */
  doScript(script: string | null | undefined) {
    if (!script) return;
    if (!cutScripts.has(script)) cutScripts.set(script, this.toCmdMaps(script));
    for (const group of cutScripts.get(script)!) {
      const { scriptName, param } = group[0];
      if (scriptName === StatusCmdKey.delay) this.runLater(group, GameDelayTask, param);
      else if (scriptName === StatusCmdKey.fixedDelay) this.runLater(group, DelayTask, param);
      else this.runCmdList(group);
    }
  }

  runCmdList(group: Group) {
    for (const command of group) if (!StatusCmdRunner.Instance.runCmd(this, command)) return;
  }

  toCmdMaps(script: string): StatusScript[][] {
    return script.split(';').map(group =>
      itemsOf(group).map(command => {
        const [name, param] = command.split(':');
        return new StatusScript(name, param);
      }),
    );
  }

  /** Reads "[{key=value,key=value} {key=value}]". */
  valueToMap(text: string): Map<string, string | undefined> {
    const items = text.replace('[', '').replace(']', '').split(' ').flatMap(itemsOf);
    return new Map(items.map(item => item.split('=', 2) as [string, string | undefined]));
  }

  add901ParamMapValue<K extends keyof ScriptParams>(key: K, value: ScriptParams[K]) {
    this.m_901paramMap.set(key, value);
  }

  get901ParamMap() {
    return this.m_901paramMap;
  }

  getRunMap() {
    return this.m_runMap;
  }

  /** Made when first asked for, so that commands can write into it. */
  override peekResult(): StatusResult {
    this._result ??= new StatusResult();
    return this._result;
  }

  private runLater(group: Group, Task: new (delay: number, run: () => void) => DelayTask, delay?: string) {
    const run = () => {
      const self = this._self;
      if (self?.isDeleted) return;
      // behind a fight's end it waits for the next battle, as timed statuses do: it may end what it has begun
      if (self && isFightOver(self)) DelayCore.Instance.add(new DelayTask(0, run));
      else this.runCmdList(group);
    };
    DelayCore.Instance.add(new Task(Number(delay) || 0, run));
  }
}

const itemsOf = (braced: string) => braced.replace('{', '').replace('}', '').split(',');
