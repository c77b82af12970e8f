import { D3Util } from '../../d3/core/d3Util';
import { point3 } from '../../d3/ui/stageCamera';
import { Component } from '../../framework/gamelib/behaviorObject';
import { lang } from '../../framework/utils/lang';
import { shortNumberByUnit } from '../../framework/utils/text';
import { clock } from '../../platform/clock';
import type { BaseFight } from '../base/baseFight';
import { TEAM_MY } from '../constants';
import { HUDFactory } from '../fighter/hud/hudFactory';
import type { HUDBuffText } from '../fighter/hud/hudObjects';
import type { Player3D } from '../fighter/player3D';
import { FightLabelType } from '../rules/damage/hitRecords';
import { LabelRoom, type RisingLabel } from './labelRoom';

/** One label that is to float over a fighter. */
export interface FightMessage {
  targetID: number;
  /** Whose colour it takes: the attacker's side, or that of who gains anger. */
  teamID: number;
  type: FightLabelType;
  value: number;
}

interface Look {
  /** The views for team 1 and for the others; none shows nothing. */
  views: readonly [mine: string, others: string | null];
  /** As the factory tells labels apart. */
  kind: number;
  text: (value: number) => string;
}

// The views draw "u" as the sign of a critical hit, and "r" as that of anger.
const damage = (view: string, kind: number, prefix: string): Look => ({
  views: [view, `${view}2`],
  kind,
  text: value => prefix + shortNumberByUnit(value),
});

const LOOKS: Record<FightLabelType, Look> = {
  [FightLabelType.Injure]: damage('CutHpLabel', 0, '-'),
  [FightLabelType.InjureCrit]: damage('CutHpLabelCrit', 0, 'u'),
  [FightLabelType.SmallSkill]: damage('CutHpLabelSmallSkill', 1, '-'),
  [FightLabelType.SmallSkillCrit]: damage('CutHpLabelSmallSkillCrit', 1, 'u'),
  [FightLabelType.BigSkill]: damage('CutHpLabelBigSkill', 1, '-'),
  [FightLabelType.BigSkillCrit]: damage('CutHpLabelBigSkillCrit', 1, 'u'),
  [FightLabelType.GodInjure]: damage('CutHpLabelGodInjure', 1, '-'),
  [FightLabelType.GodInjureCrit]: damage('CutHpLabelGodInjureCrit', 1, 'u'),
  [FightLabelType.Miss]: { views: ['MissLabel', 'MissLabel'], kind: 2, text: () => lang('fightMiss') },
  [FightLabelType.AddHp]: {
    views: ['AddHpLabel', 'AddHpLabel'],
    kind: 2,
    text: value => `+${shortNumberByUnit(value)}`,
  },
  [FightLabelType.AddSp]: { views: ['KillSp1Label', null], kind: 3, text: value => `+${value}r` },
};

/** Milliseconds in which what one side does to a fighter rises as one number. */
const ONE_BLOW = 200;
const PER_FRAME = 3;

const TOP_LAYER = 1;
/** Where labels start over a fighter's feet, in units of the scene: above his head and bar. */
const HEIGHT = 8;
/** A buff's word lowers its point by itself. */
const WORD_HEIGHT = 13;
/** Milliseconds after which every label has faded. */
const LIFE = 1200;

interface Sum extends FightMessage {
  /** A label keeps its fighter, who may leave the fight with the very blow that it tells of. */
  readonly target: Player3D;
  /** What it looks like is said by the greatest of what it adds up. */
  greatest: number;
  readonly due: number;
}

/** Lets the numbers and words of a fight rise over its fighters, a few at a time. */
export class FightLabelManager extends Component {
  private readonly sums: Sum[] = [];
  /** Until when a word can still be read over a fighter. */
  private readonly words = new Map<string, number>();
  private readonly room = new LabelRoom();

  constructor(private readonly fight: BaseFight) {
    super('FightLabelManager');
    clock.frameLoop(1, this, this.letOut);
  }

  handleFightLabel(message: FightMessage) {
    this.fight.recorder?.onLabel(message);
    const target = this.targetOf(message);
    if (!this.isSeen || !target) return;
    if (message.type === FightLabelType.Miss) {
      this.show(message, target);
      return;
    }
    const { value, type } = message;
    const sum = this.sums.find(
      one => one.target === target && one.due > clock.now && areOfOneKind(one, message),
    );
    if (!sum) this.sums.push({ ...message, target, greatest: value, due: clock.now + ONE_BLOW });
    else {
      sum.value += value;
      if (value > sum.greatest) Object.assign(sum, { type, greatest: value });
    }
  }

  handleBuffText(fighter: Player3D, text: string) {
    if (!this.isSeen || this.isSaid(fighter, text)) return;
    this.showWord(fighter, HUDFactory.Instance.createHUDBuffText(this.fight), text);
  }

  handleDeBuffText(fighter: Player3D, text: string) {
    if (!this.isSeen || this.isSaid(fighter, text)) return;
    this.showWord(fighter, HUDFactory.Instance.createHUDDeBuffText(this.fight), text);
  }

  /** Starts a label over a fighter. It stays at that place, and goes when it has played. */
  handleFly(fighter: Player3D, label: RisingLabel, height = HEIGHT) {
    label.setBeginPos(point3(fighter.getX(), fighter.getY() + height, fighter.getZ()));
    label.delayToDeleteSelf(LIFE);
    label.update();
    this.room.add(label);
    const view = label.getComponent();
    if (view) view.visible = true;
  }

  override onComponentDelete() {
    clock.clearAll(this);
    this.sums.length = 0;
  }

  private get isSeen(): boolean {
    return this.fight.isShow && !D3Util.noWord;
  }

  private targetOf({ targetID }: FightMessage) {
    return this.fight.field.getPlayerManager()?.getPlayer(targetID);
  }

  private letOut() {
    for (let left = PER_FRAME; left && this.sums.length && this.sums[0].due <= clock.now; left--) {
      const sum = this.sums.shift()!;
      this.show(sum, this.targetOf(sum) ?? sum.target);
    }
  }

  private show(message: FightMessage, target: Player3D) {
    const fight = this.fight;
    const { views, kind, text } = LOOKS[message.type];
    const view = views[message.teamID === TEAM_MY ? 0 : 1];
    if (!view) return;
    const label = HUDFactory.Instance.createHUDFightLabel(fight, view, kind);
    this.add(label, text(message.value));
    this.handleFly(target, label);
  }

  /** A buff that is renewed all the time, or given by several, says its name once while that can be read. */
  private isSaid({ pID }: Player3D, text: string): boolean {
    const key = `${pID} ${text}`;
    if (clock.now < (this.words.get(key) ?? 0)) return true;
    this.words.set(key, clock.now + LIFE);
    return false;
  }

  private showWord(fighter: Player3D, word: HUDBuffText, text: string) {
    this.add(word, text);
    this.handleFly(fighter, word, WORD_HEIGHT);
  }

  private add(label: RisingLabel, text: string) {
    const field = label.getLabel();
    if (field) field.text = text;
    this.fight.field.getHUDManager().addObject(TOP_LAYER, label);
  }
}

/** Damage adds up whatever deals it, but not that of both sides. */
function areOfOneKind(one: FightMessage, other: FightMessage): boolean {
  const isDamage = ({ type }: FightMessage) => type < FightLabelType.Miss;
  return one.teamID === other.teamID && (one.type === other.type || (isDamage(one) && isDamage(other)));
}
