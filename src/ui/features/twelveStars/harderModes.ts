/*
 * Two dialogs tied to the tower's current level: one welcomes the player to the first level of
 * nightmare or hell, the other lets him choose between these two. Both listen for changes of the
 * tower and close when `mLevel` is no longer the level they were opened for. The first takes that
 * level from its argument, the second from what it noted in `onOpen`.
 */
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageTwelveStars } from '../../packages/PageTwelveStars';
import { starPicture, tables } from './parts';

const TipView = layout(PageTwelveStars, 'NightMareTipCom', {
  scene: 'm_scene',
  heading: 'm_n3',
  about: 'm_n4',
  sure: 'm_sure',
});

/** Greets the player on the first level of nightmare or hell. */
export class NightMareTipCmd extends dialog(TipView) {
  override initLogic() {
    this.ui.sure.title = lang('sure');
    this.click(this.ui.sure, () => this.onHideSelf());
    this.closeWhenGone(services.data.onTwelveStarsChange);
  }

  /** The tower begins anew each day. */
  override hasGone() {
    return services.data.TwelveStarsNode.mLevel !== this.args;
  }

  override fill(level: number) {
    // A level that starts neither mode leaves the view as it is.
    if (level === tables.q_star_zone_keys_nightmare[0]) this.greet(670, 'shier_bg2.jpg');
    else if (level === tables.q_star_zone_keys_hell[0]) this.greet(674, 'shier_bg3.jpg');
  }

  private greet(texts: number, picture: string) {
    const { scene, heading, about } = this.ui;
    // The first text is the heading and the second the body; a missing one becomes empty instead
    // of undefined.
    [heading.text = '', about.text = ''] = langList(texts);
    scene.url = starPicture(picture);
  }
}

const ChoiceView = layout(PageTwelveStars, 'SelectDifficultyCom', {
  frame: 'm_frame',
  question: 'm_n2',
  nightmareName: 'm_n3',
  hellName: 'm_n4',
  nightmareScene: 'm_n5',
  hellScene: 'm_n6',
  nightmareEnemies: 'm_n7',
  nightmareRewards: 'm_n8',
  hellEnemies: 'm_n9',
  hellRewards: 'm_n10',
  nightmare: 'm_nightmare',
  hell: 'm_hell',
});

/** Behind the door: nightmare or hell. */
export class SelectDifficulty extends dialog(ChoiceView) {
  private door = 0;

  override initLogic() {
    const { ui } = this;
    ui.question.text = lang(690);
    // Each button says where it leads.
    ui.nightmareName.text = ui.nightmare.title = lang(684);
    ui.nightmareEnemies.text = lang(685);
    ui.nightmareRewards.text = lang(686);
    ui.hellName.text = ui.hell.title = lang(687);
    ui.hellEnemies.text = lang(688);
    ui.hellRewards.text = lang(689);
    ui.nightmareScene.url = starPicture('shier_bg8.jpg');
    ui.hellScene.url = starPicture('shier_bg9.jpg');
    // The target is looked up at the click, not when the dialog is built.
    this.clickSilently(ui.nightmare, () => this.goTo(tables.q_star_zone_keys_nightmare[0]));
    this.clickSilently(ui.hell, () => this.goTo(tables.q_star_zone_keys_hell[0]));
    this.closeWhenGone(services.data.onTwelveStarsChange);
  }

  override onOpen() {
    // Noted at each opening, because `hasGone` measures any later move against it.
    this.door = services.data.TwelveStarsNode.mLevel;
  }

  override hasGone() {
    return services.data.TwelveStarsNode.mLevel !== this.door;
  }

  private goTo(level: number) {
    // Does not wait for the answer; the dialog hides right after the request.
    services.data.TwelveStarsNode.ReqGoToStarLv(level);
    this.onHideSelf();
  }
}
