/*
 * Shows the dungeon's two games, a riddle and stone, scissors, paper, as dialogs over models that
 * the data node owns. A tap changes the model and leads to a request; the reply comes back as an
 * event, upon which the dialog reads the model again. The models outlive the dialogs, so a verdict
 * may arrive when its dialog is closed or a later game is open. Both dialogs are also tested for
 * being over when a scene message arrives.
 */
import { ResPath } from '../../../../core/resPath';
import { EVENT_DONE } from '../../../../data/config/adventure/dgaProtoMgr';
import { PromptProtoMgr } from '../../../../data/config/promptProtoMgr';
import {
  DgaFingerModel,
  DgaQuizModel,
  type FingerBet,
  FingerResult,
  type QuizAnswer,
} from '../../../../data/nodes/adventure/dgaGames';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import { services } from '../../../../framework/services';
import { lang, langList } from '../../../../framework/utils/lang';
import type { View } from '../../../../platform/kit/package';
import {
  type DungeonBossBean,
  type DungeonTriggerEvent,
  ResDungeonSceneMsg,
} from '../../../../protocol/dungeon';
import { dialog } from '../../../framework/dialog';
import { ItemClick } from '../../../framework/icons/clicks';
import { showItem } from '../../../framework/icons/itemIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { layout } from '../../../framework/layout';
import { PageDungeon } from '../../../packages/PageDungeon';
import { dungeon } from './dgaUtils';

export type GameArgs = readonly [boss: DungeonBossBean, event: DungeonTriggerEvent];

type Hands = View<(typeof PageDungeon)['components']['Hands']>;

const QuizView = layout(PageDungeon, 'DgaQuizDlg', {
  scene: 'm_BG',
  heading: 'm_title',
  question: 'm_content',
  answers: 'm_quizzes',
  close: 'm_close',
});
const MoraView = layout(PageDungeon, 'DgaMoraDlg', {
  scene: 'm_bg',
  heading: 'm_title',
  tips: 'm_tips',
  bets: 'm_bets',
  stone: 'm_finger1',
  scissors: 'm_finger2',
  paper: 'm_finger3',
  own: 'm_anim1',
  other: 'm_anim2',
  ownName: 'm_ownName',
  otherName: 'm_otherName',
  outcome: 'm_c0',
  close: 'm_close',
});

/**
 * Pages of the controller in an answer's row, as lookOf chooses them.
 */
const AnswerLook = { plain: 0, correct: 1, chosenCorrect: 2, chosenWrong: 3 };
const QUIZ_STAYS = 2000;
const Prompt = { wrongAnswer: 170005, noStake: 170011 };
/**
 * Pairs the page of the outcome with its prompt. The pages don't follow the prompts: a draw is
 * page 3 and a loss page 2. A result that isn't listed gives undefined, which showResult checks
 * for.
 */
const OUTCOMES: Readonly<Record<number, { page: number; prompt: number } | undefined>> = {
  [FingerResult.won]: { page: 1, prompt: 170008 },
  [FingerResult.even]: { page: 3, prompt: 170009 },
  [FingerResult.lost]: { page: 2, prompt: 170010 },
};

/** The player is told how a game has ended, also when he has closed its dialog before the server answered. */
function hearVerdict(event: string, owner: object, tell: () => void) {
  MsgDispatcher.Instance.addListener(event, owner, tell);
  // Removal gets the same event, owner and function as the adding; whoever receives this object
  // decides how long the listener lasts.
  return { dispose: () => MsgDispatcher.Instance.removeListener(event, owner, tell) };
}

/** It has been played, or was left on another floor. */
const isOver = ([, event]: GameArgs) => event.step === EVENT_DONE;

/** A question with three answers, and one try. */
export class DgaQuizDlg extends dialog(QuizView) {
  override readonly renewal = 'goesOn';
  /**
   * The data node's own model and not a copy, so what setQuestion and the server's reply change is
   * seen here without being passed on.
   */
  private readonly quiz = dungeon().m_quiz;

  override initLogic() {
    const { scene, heading, answers } = this.ui;
    scene.url = `${ResPath.UIPath}Adventure/yjdl_mndmt_pic.jpg`;
    heading.text = lang('110201');
    answers.rows<QuizAnswer>((answer, row) => {
      row.m_content.text = answer.content;
      // Compared by identity, as the selection holds the answer object itself and not its id.
      row.m_select.visible = answer === this.quiz.selection;
      row.m_c1.selectedIndex = this.lookOf(answer);
      this.clickSilently(row, () => this.choose(answer, row.m_select));
    });
    this.own(
      hearVerdict(DgaQuizModel.UPDATE_ANSWER, this, () => {
        // With the verdict in the model, a redraw lets lookOf mark the rows. A right answer needs
        // no prompt, as the row shows it.
        answers.redraw();
        if (!this.quiz.isCorrect) services.showPrompt(Prompt.wrongAnswer);
      }),
    );
    this.closeWhenGone(ResDungeonSceneMsg);
  }

  override hasGone() {
    return isOver(this.args);
  }

  override fill([, { subIds }]: GameArgs) {
    // A question that isn't known leaves the dialog without text and answers, rather than with
    // those of an earlier one.
    const isKnown = dungeon().setQuestion(subIds[0]);
    this.ui.question.text = isKnown ? this.quiz.question : '';
    this.ui.answers.items = isKnown ? this.quiz.answers : [];
  }

  private lookOf(answer: QuizAnswer): number {
    const { selection, answerId } = this.quiz;
    // If answer 1 is chosen and 2 is right, row 1 becomes chosenWrong, row 2 correct and the third
    // stays plain. Before a choice, the right answer isn't given away.
    if (answer === selection)
      return answer.id === answerId ? AnswerLook.chosenCorrect : AnswerLook.chosenWrong;
    return selection && answer.id === answerId ? AnswerLook.correct : AnswerLook.plain;
  }

  private choose(answer: QuizAnswer, mark: { visible: boolean }) {
    // The selection is set below before the request goes out, so a second tap ends here even while
    // the reply is pending.
    if (this.quiz.selection) return;
    const [{ pos }, { qid, subIds }] = this.args;
    this.quiz.selection = answer;
    // Just this mark is set, without a redraw: with a selection in the model, lookOf would judge
    // the row before the server has answered.
    mark.visible = true;
    dungeon().reqDgaAnswer(pos, qid, subIds[0], answer.id);
    // The time runs from the tap and not from the reply; a verdict that takes longer finds the
    // dialog closed.
    this.later(QUIZ_STAYS, this.onHideSelf);
  }
}

/** Stone, scissors and paper, for a stake. */
export class DgaMoraDlg extends dialog(MoraView) {
  override readonly renewal = 'goesOn';
  /**
   * Also the data node's own model: stakes and hands are set through dungeon() and read here.
   */
  private readonly game = dungeon().m_finger;

  override initLogic() {
    const { scene, heading, bets, own, other, ownName, otherName } = this.ui;
    scene.url = `${ResPath.UIPath}Adventure/yjdl_cq_bg.jpg`;
    heading.text = lang('dgaMora');
    // The two names come from one list of texts; an entry that is absent leaves its label empty.
    [ownName.text = '', otherName.text = ''] = langList('dgaMoraSides');
    bets.rows<FingerBet>((bet, icon) => {
      icon.name = `bet${bet.betId}`;
      showItem(icon, bet.itemId, bet.num, ItemClick.none);
      itemUIMask(icon, bet.betId === this.game.betId ? Overlay.picked : Overlay.none);
      this.offers(icon, () => ({
        // Once a hand is shown, nothing more is staked.
        costs: this.game.finger ? [] : [{ id: bet.itemId, num: bet.num }],
        priceField: icon.m_item_num,
        does: () => this.stake(bet),
      }));
    });
    // Buttons and pictures share one order, while hands count from 1: index 0 is hand 1, with the
    // picture finger_1. That leaves 0 free for "no hand yet".
    for (const [i, button] of this.buttons.entries()) {
      for (const picture of [button.m_icon, picturesOf(own)[i], picturesOf(other)[i]])
        picture.url = `${ResPath.advUrl}finger_${i + 1}.png`;
      this.clickSilently(button, () => this.play(i + 1));
    }
    // Follows the hand that play puts out. The request carries the stake but not the hand; the
    // reply's result then decides which hand the other side shows.
    this.listen(DgaFingerModel.FINGER_OUT, () => {
      const [{ pos }, { qid }] = this.args;
      dungeon().reqDgaMora(pos, qid, this.game.betId);
    });
    // Owned, unlike the listener above, because the verdict must still be told after the dialog
    // has been closed.
    this.own(hearVerdict(DgaFingerModel.RESULT, this, this.showResult));
    this.closeWhenGone(ResDungeonSceneMsg);
  }

  override hasGone() {
    return isOver(this.args);
  }

  override fill([, { eventId }]: GameArgs) {
    const { outcome, tips, bets, own, other } = this.ui;
    tips.text = lang('110216');
    // Prepares the stakes of this event, so it must come before betList is read below.
    dungeon().initMoraBets(eventId);
    outcome.selectedIndex = 0;
    bets.items = this.game.betList;
    for (const button of this.buttons) button.visible = true;
    for (const hands of [own, other]) {
      showHand(hands, 1);
      // Has to follow showHand, which stops this very animation. It then repeats until a verdict
      // or the removal of the dialog.
      hands.m_t0.play({ times: Number.POSITIVE_INFINITY });
    }
  }

  override onRemove() {
    // The animations have no end of their own, so they are stopped when the dialog goes.
    for (const hands of [this.ui.own, this.ui.other]) hands.m_t0.stop();
  }

  private get buttons() {
    return [this.ui.stone, this.ui.scissors, this.ui.paper];
  }

  private stake({ betId }: FingerBet) {
    // The stake may be changed until a hand is out; after that the request has gone with the old
    // one.
    if (this.game.finger) return;
    dungeon().setFingerBet(betId);
    this.ui.bets.redraw();
  }

  private play(hand: number) {
    // The stake is checked first, so a tap without one gets a prompt. Once a hand is out, further
    // taps do nothing.
    if (!this.game.betId) services.showPrompt(Prompt.noStake);
    else if (!this.game.finger) {
      // Hands count from 1 and the buttons from 0: scissors, hand 2, hide the button at index 1.
      this.buttons[hand - 1].visible = false;
      dungeon().setFingerOut(hand);
    }
  }

  private showResult() {
    const { finger, finger2, result } = this.game;
    const outcome = OUTCOMES[result];
    // Told before the check below, since the player is owed the verdict even if its game is no
    // longer on the screen.
    if (outcome) services.showPrompt(outcome.prompt);
    // On a slow line he has closed that game, and begun another.
    if (!finger) return;
    showHand(this.ui.own, finger);
    showHand(this.ui.other, finger2);
    // Without a listed outcome the hands are shown, but the page and the tips stay as fill has set
    // them.
    if (!outcome) return;
    this.ui.outcome.selectedIndex = outcome.page;
    this.ui.tips.text = PromptProtoMgr.Instance.getProtoText(outcome.prompt);
  }
}

/**
 * The order must match that of the buttons, as both are reached by the same index.
 */
const picturesOf = ({ m_finger1, m_finger2, m_finger3 }: Hands) => [m_finger1, m_finger2, m_finger3];

/**
 * Ends the animation and shows one picture: hand 2 leaves the one at index 1 visible, and 0 would
 * hide all three.
 */
function showHand(hands: Hands, hand: number) {
  hands.m_t0.stop();
  for (const [i, picture] of picturesOf(hands).entries()) picture.visible = i + 1 === hand;
}
