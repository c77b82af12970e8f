import { ResourceMgr } from '../../../core/resourceMgr';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { q_god } from '../godTables';
import { type Id, num, table, txt } from '../table';

export const STORY_SHEET = 'godstory.ss';

/** Comes in a file of its own, when the first story is asked for. */
export const q_godstory_desc = table('q_godstory_desc', { q_id: num, q_describe: txt });

/** The gods' stories. */
export class GodStoryProtoMgr {
  static readonly Instance = new GodStoryProtoMgr();

  private isLoaded = false;

  /** Never calls back for an unknown god, or when the stories can't be loaded. */
  getGodStory(modelId: Id, callback: (story: string) => void): void {
    const god = q_god.find(modelId);
    if (!god) return;
    const tell = () => {
      this.isLoaded = true;
      const story = q_godstory_desc.get(god.q_strategy_des);
      if (!story) H5Console.error(`GodProto 天神背景故事表不存在id = ${god.q_strategy_des}`);
      callback(story?.q_describe ?? '');
    };
    if (this.isLoaded) tell();
    else
      ResourceMgr.Instance.loadDataSheet(STORY_SHEET, this, tell, () => services.floatTip('failed to load!'));
  }
}
