import { IconHub, openIcons } from '../../common/activities/iconHub';
import { createCommand } from '../../framework/composite';
import { SIA_Bind_Page } from './siaBindPage';
import { SIA_Main_List } from './siaMainList';

const CREATORS = 15002;
const BINDING = 15003;

/** The creators of the sponsorship service, and the one whom the player sponsors. */
export class SIA_Main extends IconHub {
  protected makeIcons() {
    return openIcons([
      [CREATORS, 'icon_SIA_0'],
      [BINDING, 'icon_SIA_1'],
    ]);
  }

  protected makePage(functionId: number) {
    return functionId === CREATORS ? createCommand(SIA_Main_List) : createCommand(SIA_Bind_Page);
  }
}
