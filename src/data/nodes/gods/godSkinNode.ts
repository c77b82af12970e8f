/*
 * Keeps the player's skins by model id and passes on which skin a god puts on or takes off. The
 * player info message replaces the whole collection, and later update messages change single
 * entries. The worn skin is not stored here: `dress` writes it to the god's records and then sends
 * an event. Requests change nothing themselves; the replies do.
 */
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import {
  ReqGodSkinCompoundMsg,
  ReqGodSkinUnwearMsg,
  ReqGodSkinWearMsg,
  ReqGodSkinxCompoundMsg,
  ResGodSkinCompoundMsg,
  ResGodSkinUnwearMsg,
  ResGodSkinUpdateMsg,
  ResGodSkinWearMsg,
  ResGodSkinxCompoundMsg,
} from '../../../protocol/gods';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import type { GodSkinBean } from '../../../protocol/roleRecords';
import { q_skin } from '../../config/godLookTables';
import { askAboutGod, type Reply } from '../../gods/godRequests';
import { DataNode } from '../dataNode';

/** The skins that the player has. Which one a god wears stands in its records. */
export class GodSkinNode extends DataNode {
  /** A god, given by its id, has put on a skin or taken it off. */
  static readonly GOD_SKIN_CHANGE = 'GOD_SKIN_CHANGE';

  /**
   * Holds only skins with a count above 0, so that having an entry means owning the skin.
   */
  private readonly skins = new Map<number, GodSkinBean>();

  init(): void {
    this.on(ResMyPlayerInfoMsg, ({ skins }) => this.initSkins(skins));
    this.on(ResGodSkinUpdateMsg, ({ godSkins }) => this.setSkins(godSkins));
    this.on(ResGodSkinWearMsg, ({ godId, skinModelId }) => this.dress(godId, skinModelId));
    // A skin id of 0 stands for wearing none.
    this.on(ResGodSkinUnwearMsg, ({ godId }) => this.dress(godId, 0));
    // Only opens the dialog; the collection itself is left to `ResGodSkinUpdateMsg`.
    this.onQuietly(ResGodSkinxCompoundMsg, ({ godSkins }) => services.windows.openGetGodSkinDlg(godSkins));
  }

  initSkins(skins: readonly GodSkinBean[]): void {
    // Without this, skins missing from the new list would live on from the previous login.
    this.skins.clear();
    this.setSkins(skins);
  }

  /** In one order, however they came. */
  get skinValues(): GodSkinBean[] {
    // Sorts a fresh array, so callers may reorder it, but the beans in it are the stored ones.
    return [...this.skins.values()].sort((a, b) => a.modelId - b.modelId);
  }

  getSkin(skinId: number): GodSkinBean | undefined {
    return this.skins.get(skinId);
  }

  getSkinCount(skinId: number): number {
    return this.getSkin(skinId)?.num ?? 0;
  }

  hasSkin(skinId: number): boolean {
    return this.skins.has(skinId);
  }

  /** How many of a god's skins the player has. */
  hasGodSkinCount(godModelId: number): number {
    // Counts different skins, not copies: one skin with `num` 3 adds 1. Skins that the table lacks
    // match no god.
    return this.skinValues.filter(({ modelId }) => q_skin.get(modelId)?.q_godId === godModelId).length;
  }

  reqSkinWear(godId: bigint, skinModelId: number, callback?: Reply<ResGodSkinWearMsg>): void {
    askAboutGod(this, new ReqGodSkinWearMsg({ godId, skinModelId }), ResGodSkinWearMsg, callback);
  }

  reqSkinUnwear(godId: bigint, callback?: Reply<ResGodSkinUnwearMsg>): void {
    askAboutGod(this, new ReqGodSkinUnwearMsg({ godId }), ResGodSkinUnwearMsg, callback);
  }

  /** Makes skins of their pieces. */
  reqSkinCompound(
    itemQid: number,
    itemcnt: number,
    skincnt: number,
    callback?: Reply<ResGodSkinCompoundMsg>,
  ): void {
    this.ask(new ReqGodSkinCompoundMsg({ itemQid, itemcnt, skincnt }), ResGodSkinCompoundMsg, callback);
  }

  /** Makes a skin of other skins. */
  reqSkinxComp(godSkins: GodSkinBean[]): void {
    this.send(new ReqGodSkinxCompoundMsg({ godSkins }));
  }

  private setSkins(skins: readonly GodSkinBean[]): void {
    for (const skin of skins) {
      // `num` is the new total, not a difference: 3 followed by 1 leaves 1, and 0 removes the
      // entry.
      if (skin.num > 0) this.skins.set(skin.modelId, skin);
      else this.skins.delete(skin.modelId);
    }
  }

  private dress(godId: bigint, skinModelId: number): void {
    // The records must change before the event goes out, so that listeners who look up the god
    // find the new skin.
    services.data.GodData.changeRecords(godId, { skinModelId });
    MsgDispatcher.Instance.sendEvent(GodSkinNode.GOD_SKIN_CHANGE, godId);
  }
}
