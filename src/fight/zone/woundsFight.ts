import type { PageType } from '../../framework/pageUIType';
import type { Outcome } from '../base/fightEnding';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import type { ShowRecord } from '../records';
import { CopyFight } from './copyFight';
import { EndType } from './endRecord';

const END_TYPES: Record<Outcome, number> = {
  won: EndType.won,
  lost: EndType.other,
  timeOver: EndType.other,
  left: EndType.left,
};

/** However this fight ends, the wounds of both sides are saved, and the mode shows the result. */
export abstract class WoundsFight extends CopyFight {
  /** Where the player goes when no result comes. */
  protected abstract readonly homePage: PageType;
  /** Who leaves before that has nothing to save: his gods would count as healed. */
  private hasBegun = false;

  protected abstract get seconds(): number;
  /** Both teams get what earlier fights have left of them. */
  protected abstract prepareTeams(): void;
  protected abstract saveWounds(): void;
  protected abstract tellMode(isWon: boolean, records: ShowRecord[]): void;
  protected onFallen(_fighter: Player3D) {}
  /** Once, with an `EndType`, before anything is stopped or sent. */
  protected onEnding(_how: number) {}

  override beginFight() {
    this.prepareTeams();
    this.bars.countHpMaxTeam1();
    this.bars.countHpMaxTeam2();
    this.bars.setFightMaxHpCount(1);
    this.bars.updateGodInfo(false);
    this.bars.startUpdateUIHp();
    this.countdown.beginUILimitTime(this.seconds);
    this.rules.m_cancelInitGodSkill = true;
    super.beginFight();
    fightScreen.page.dragonSkill.showAll();
    this.hasBegun = true;
    // a side without anybody
    this.checkFightOver();
  }

  override onPeopleDie(fighter: Player3D) {
    super.onPeopleDie(fighter);
    this.onFallen(fighter);
    this.checkFightOver();
  }

  override onNoResult() {
    fightScreen.results.openPage(this.homePage);
  }

  override onDecided(outcome: Outcome) {
    const how = END_TYPES[outcome];
    this._isWin = outcome === 'won';
    this.onEnding(how);
    this.countdown.stopUILimitTime();
    this.sendEndRecord(how);
    this.sendFightEndCheckInfoOnCopy();
    const records = this.reports.buildInjureRecord();
    this.telling.tell(() => {
      if (this.hasBegun) this.saveWounds();
      this.tellMode(this._isWin, records);
    });
    this.onFightOver();
  }
}
