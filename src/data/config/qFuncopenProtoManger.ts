import { H5Console } from '../../framework/h5Console';
import { PageUIType } from '../../framework/pageUIType';
import { services } from '../../framework/services';
import { langList } from '../../framework/utils/lang';
import { split, toNumber } from '../../framework/utils/text';
import { num, type Row, table, txt } from './table';

/** Functions of the game: when they open, and where their page is. */
export const q_funcopen = table('q_funcopen', {
  q_id: num,
  q_ui_type: num,
  q_page_foot: num,
  /** "title|other title?help page" */
  q_title: txt,
  /** Above 0 for the icon of an activity */
  q_gm_control: num,
  /** 999 for never by level */
  q_needlv: num,
  q_needvip: num,
  q_need_taskid: num,
  q_needabyss: num,
  /** Alone when set. */
  q_needabyss2: num,
  q_noticelv: num,
  q_noticeicon: txt,
  /** 1 for a function whose opening is announced */
  q_opendoor: num,
  /** 1 for hidden until it opens */
  q_hide_type: num,
  q_open_descid: num,
  q_unopen_descid: num,
});
export type FuncOpen = Row<typeof q_funcopen>;

const GIFT_FUNCTION = 118;
/** Pages whose tabs all belong to one function. */
const PAGES_WITHOUT_TABS = [29, 53];

export class q_funcopen_ProtoManger {
  static readonly Instance = new q_funcopen_ProtoManger();

  /** The title and the help page of a function's page. */
  getTitleDates(id: number): { title: string; helpkey: number } {
    const [name = '', help] = split(q_funcopen.get(id)?.q_title, '?');
    const titles = name.split('|');
    const novice = id === GIFT_FUNCTION && services.data.refreshGiftWeekNode.isNoviceGift;
    return { title: (novice && titles[1]) || titles[0], helpkey: toNumber(help) };
  }

  /** The function that a page and its tab belong to. */
  getProtobyType(pageType: number, tab = 0): FuncOpen | undefined {
    const [page, foot] = functionPlace(pageType, tab);
    const found = q_funcopen.values().find(row => row.q_ui_type === page && row.q_page_foot === foot);
    if (!found) H5Console.log(`功能开启表找不到UIType${page}foot${foot}的配置！`);
    return found;
  }

  getKeybyType(pageType: number, tab = 0): number {
    return this.getProtobyType(pageType, tab)?.q_id ?? 0;
  }

  isActIcon(id: number): boolean {
    return (q_funcopen.get(id)?.q_gm_control ?? 0) > 0;
  }
}

export const getFuncName = (functionId: number): string =>
  q_funcopen_ProtoManger.Instance.getTitleDates(functionId).title;

/** Whether the player may use a function. */
export const funcHasOpen = (functionId: number): boolean =>
  services.data.FuncOpenData.funcHasOpen(functionId);

function functionPlace(page: number, tab: number): [page: number, tab: number] {
  if (PAGES_WITHOUT_TABS.includes(page)) return [page, 0];
  if (page !== PageUIType.guild) return [page, tab];
  if (tab === 4) return [4, 5];
  return [page, tab > langList('MenuPageGuild').length - 2 ? 0 : tab];
}
