/*
 * Shows a batch of players, found by id or recommended by the server, and applies to the chosen
 * ones. Both kinds of search send the same request, and a listener on its answer rebuilds the
 * rows, whoever asked. The rows and the choice share the same RelationInfo objects, so a new batch
 * has to replace both. Applying takes the chosen rows out, and an emptied list asks for the next
 * batch. Two flags hold the buttons back: one for a moment after applying, the other through a
 * countdown after a change of batch.
 */
import { CutName } from '../../../core/playerName';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { tutorial } from '../../../core/tutorial';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { RelationInfo, RelationType } from '../../../data/nodes/society/relationInfo';
import { thisPlayer } from '../../../framework/ofPlayer';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { GREY } from '../../../platform/node';
import { ReqRecommendsMsg, ResRecommendsMsg } from '../../../protocol/relations';
import { setFittingTitle } from '../../common/buttonTitle';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { confirmDialog } from '../../framework/utils/confirmations';
import { showGListEffect } from '../../framework/utils/listEffects';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { PageSociety } from '../../packages/PageSociety';
import { drawPlayer, type PlayerRow } from './playerRow';

const View = layout(PageSociety, 'SearchCom', {
  frame: 'm_n41',
  input: 'm_inputText',
  prompt: 'm_prompt',
  paste: 'm_pasteBtn',
  search: 'm_searchBtn',
  nobody: 'm_tipText',
  change: 'm_changeBtn',
  add: 'm_addFriendBtn',
  list: 'm_searchList',
  isEmpty: 'm_hadSearch',
});

const Guide = { apply: 100055, closed: 200037 } as const;
const FROM_THE_SEARCH = 44;
const ALREADY_FRIENDS = 48005;
const ADD_COOLING = 800;
const BATCH_SECONDS = 3;
/** In place of an id: whom the server recommends. */
const ANYBODY = 0n;
/**
 * 9223372036854775807, the largest signed 64-bit number. An id one higher gets a tip and is not
 * sent.
 */
const LARGEST_ID = 2n ** 63n - 1n;
const STRANGER = 0;

const alreadyFriends = () => PromptProtoMgr.Instance.getProtoText(ALREADY_FRIENDS);
const relationTexts: Readonly<Record<number, () => string>> = {
  [RelationType.friends]: alreadyFriends,
  [RelationType.blackList]: () => lang('102109'),
  [RelationType.applications]: () => lang('102110'),
};

/** The list on which somebody stands. */
function checkInMyList({ roleInfo }: RelationInfo): number {
  // The order decides for somebody who is on several lists: a friend who is also on the black list
  // counts as a friend. A list that is not there yet is passed over.
  const lists = [RelationType.friends, RelationType.blackList, RelationType.applications];
  return lists.find(type => services.data.getSociDataByType(type)?.has(roleInfo.idStr)) ?? STRANGER;
}

/** Finds players, by their id or as the server recommends them, and applies to them. */
export class SearchDialog extends dialog(View) {
  private dicData: RelationInfo[] = [];
  /**
   * Holds the row objects themselves, not ids: the same player in a later answer is a new object
   * and does not count as chosen.
   */
  private readonly chooseDic = new Set<RelationInfo>();
  private ctDown = false;
  private addCooling = false;

  override initLogic() {
    const { input, prompt, paste, search, nobody, change, add, list } = this.ui;
    this.title = lang('415');
    prompt.text = lang('2400');
    nobody.text = lang('102104');
    paste.m_n41.text = lang('2404');
    search.title = lang('2407');
    setFittingTitle(change, lang('2408'));
    setFittingTitle(add, lang('2409'));
    list.rows<RelationInfo>((info, row) => this.renderList(info, row));
    this.click(paste, this.onPaste);
    this.click(search, this.searchFriend);
    this.click(change, this.changeAnother);
    this.click(add, this.addFriend);
    for (const event of ['focus', 'blur'] as const) input.on(event, () => this.showPrompt());
    this.listen(services.data.onChangeSoci, () => list.redraw());
    // Each answer: whoever searches before the first batch is there shall see the one he has asked for last.
    this.listen(ResRecommendsMsg, this.onSearchList);
  }

  override onOpen() {
    this.setInput('');
    this.chooseDic.clear();
    this.show([]);
    this.ui.isEmpty.selectedIndex = 0;
  }

  override onDisplay() {
    // The timer that ends it went with the last showing.
    this.addCooling = false;
    // onOpen empties the rows, so a new opening asks for a batch, while rows that are still there
    // are kept.
    if (!this.dicData.length) this.ask(ANYBODY);
  }

  override onLeave() {
    tutorial.guide?.triggerGuideByCodeModel(Guide.closed);
  }

  /**
   * The rows are not drawn from here but by onSearchList, which listens to the answer; the
   * callback is for what the asker does besides.
   */
  private ask(troleId: bigint, then?: () => void) {
    this.request(new ReqRecommendsMsg({ troleId }), ResRecommendsMsg, then);
  }

  private onSearchList() {
    const found = (services.data.SociAddList ?? []).map(role => new RelationInfo(role));
    this.chooseDic.clear();
    // Everybody found starts out chosen, so the add button applies to the whole batch unless rows
    // are unticked first.
    for (const info of found) this.chooseDic.add(info);
    this.show(found);
    showGListEffect(this.ui.list, { refreshVirtual: true });
    // More than a matter of looks: addFriend reads this index and does nothing while it is 1.
    this.ui.isEmpty.selectedIndex = found.length ? 0 : 1;
  }

  private show(infos: RelationInfo[]) {
    this.ui.list.items = this.dicData = infos;
  }

  private renderList(info: RelationInfo, row: PlayerRow) {
    drawPlayer(row, info.roleInfo);
    row.m_onText.text = relationTexts[checkInMyList(info)]?.() ?? row.m_onText.text;
    row.m_c1.selectedIndex = this.chooseDic.has(info) ? 1 : 0;
    onTap(row.m_touchBtn, () => CheckPlayer(info.roleInfo.id, FROM_THE_SEARCH));
    onTap(row.m_chooses, () => {
      // The delete tells whether he was chosen: if so, he is out now; if not, he is put in.
      if (!this.chooseDic.delete(info)) this.chooseDic.add(info);
      row.m_c1.selectedIndex = this.chooseDic.has(info) ? 1 : 0;
    });
  }

  private searchFriend() {
    const typed = this.ui.input.text.trim();
    // The order of the tests matters: BigInt throws on text such as "12a", so the digits are
    // checked before the conversion.
    if (!typed || typed === lang('2400')) services.floatTip(lang('2400'));
    else if (typed === String(services.data.CharactorInfo.personId)) services.floatTip(lang('102111'));
    else if (!/^\d+$/.test(typed) || BigInt(typed) > LARGEST_ID) services.floatTip(lang('102112'));
    else
      this.ask(BigInt(typed), () => {
        // On a slow line he may be typing the next one.
        if (this.ui.input.text.trim() === typed) this.setInput('');
      });
  }

  private addFriend() {
    tutorial.guide?.triggerGuideByCodeModel(Guide.apply);
    if (this.addCooling || this.ui.isEmpty.selectedIndex === 1) return;
    // A copy, since the set may be emptied and refilled by another answer while the confirmation
    // is still open.
    const chosen = [...this.chooseDic];
    // One friend among the chosen stops the whole application, whereas somebody from the black
    // list only brings up a question first.
    const friend = chosen.find(info => checkInMyList(info) === RelationType.friends);
    const blocked = chosen.findLast(info => checkInMyList(info) === RelationType.blackList);
    if (!chosen.length) services.floatTip(lang('100117'));
    else if (friend) services.floatTip(CutName(friend.roleInfo.name) + alreadyFriends());
    else if (blocked)
      confirmDialog(CutName(blocked.roleInfo.name) + lang('102113'), () => this.realAdd(chosen));
    else this.realAdd(chosen);
  }

  private realAdd(chosen: readonly RelationInfo[]) {
    this.addCooling = true;
    this.later(ADD_COOLING, () => {
      this.addCooling = false;
    });
    services.data.SociData.ReqAddRelation(
      RelationType.apply,
      chosen.map(({ roleInfo }) => roleInfo.id),
    );
    services.floatTip(lang('102018'));
    this.chooseDic.clear();
    // With five rows and two of them chosen, three stay. They are unticked, as the set has just
    // been cleared.
    this.show(this.dicData.filter(info => !chosen.includes(info)));
    if (!this.dicData.length) this.realChange();
  }

  private changeAnother() {
    // The countdown starts from the answer to this request. The first batch, and the one that
    // follows an emptied list, come without it.
    if (!this.ctDown) this.realChange(() => this.btnCountDown(BATCH_SECONDS));
  }

  private realChange(then?: () => void) {
    this.setInput('');
    this.chooseDic.clear();
    // Takes the ticks off the old rows at once; they stay on screen until the answer replaces
    // them.
    this.ui.list.redraw();
    this.ask(ANYBODY, then);
  }

  /** Runs out on its own, also when the dialog has closed. */
  private btnCountDown(seconds: number) {
    // Called with 3, it shows 3, 2 and 1, a second apart; the call with 0 clears the flag and
    // gives the button back.
    this.ctDown = seconds > 0;
    if (this.ctDown) clock.once(1000, thisPlayer, () => this.btnCountDown(seconds - 1));
    // The flag is set before this return, so it also runs out for a closed dialog; the controls
    // below are left alone then.
    if (this.isDispose) return;
    const { change } = this.ui;
    setFittingTitle(change, lang('2408') + (this.ctDown ? ` ${lang('seconds', seconds)}` : ''));
    change.touchable = !this.ctDown;
    change.saturation = this.ctDown ? GREY : 0;
  }

  private onPaste() {
    SDKOperate.getClipboarTxt(text => {
      services.floatTip(langList('100115')[text ? 0 : 1]);
      // The clipboard may answer after the dialog has gone. The text is added behind what is
      // typed, not put in its place.
      if (text && !this.isDispose) this.setInput(this.ui.input.text + text);
    });
  }

  private setInput(text: string) {
    this.ui.input.text = text;
    this.showPrompt();
  }

  private showPrompt() {
    const { input, prompt } = this.ui;
    prompt.visible = !input.text && !input.focused;
  }
}
