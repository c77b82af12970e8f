/*
 * Shows a transfer code with its instructions and a button that opens the other game. Labels and
 * handlers are set once; each `fill` brings the title and the code.
 */
import { ResPath } from '../../core/resPath';
import { SDKOperate } from '../../core/shell/sdkOperate';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { UBB2HTML } from '../../framework/utils/markup';
import { dialog } from '../framework/dialog';
import { layout } from '../framework/layout';
import { AppPreload } from '../packages/AppPreload';

const View = layout(AppPreload, 'CharMoveCodeWind', {
  frame: 'm_n0',
  picture: 'm_n1',
  go: 'm_n2',
  heading: 'm_n3',
  text: 'm_n4',
  codeTitle: 'm_n5',
  link: 'm_n6',
  code: 'm_n8',
});

/** Shows the code with which the player takes the role to another game, and the way there. */
export class CharMoveCode extends dialog(View) {
  override initLogic() {
    const { picture, go, heading, text, codeTitle, link } = this.ui;
    picture.url = `${ResPath.UIPath}jsqy_pic.jpg`;
    go.title = lang('5706');
    heading.text = lang('5708');
    // The three texts become one, each starting on a line of its own.
    text.html = UBB2HTML(['5702', '5703', '5704'].map(key => lang(key)).join('\n'));
    codeTitle.text = lang('5707');
    link.html = UBB2HTML(lang('5709'));
    link.on('link', address => SDKOperate.OpenURL(address));
    this.click(go, () => this.openOtherGame());
  }

  override fill(code: string) {
    this.title = lang('57');
    this.ui.code.text = code;
  }

  private openOtherGame() {
    const answer = (isOpen: boolean) => {
      // Only a failure is told; when the other game opens, nothing more happens here.
      if (!isOpen) services.alert(lang('5715'));
    };
    // The code is read back from its field, which is the only place where this dialog keeps it.
    SDKOperate.OpenGameUrl(this, answer, this.ui.code.text);
  }
}
