/*
 * Fills the rows of the growth guide from table rows: ways to grow, resources with their sources,
 * and recommended troops. Ways and sources share `offerWay`, which shows a button only for a real
 * function and follows a panel link when pressed. The bodies of resources and troops hold lists of
 * their own, whose content is worked out here before the window folds the rows. Table texts of
 * pairs or triples are parsed on each drawing, and ids that the tables don't know are dropped.
 */
import { GameConfig } from '../../../../core/gameConfig';
import { ResPath } from '../../../../core/resPath';
import { GodProtoManager } from '../../../../data/config/gods/godProtoManager';
import type {
  q_getres_desc,
  q_steertroop,
  q_stronger_way,
} from '../../../../data/config/honourProtoManagers';
import { type GetWay, q_getways } from '../../../../data/config/itemGetWayProtoManager';
import { ModeTextProtoManager } from '../../../../data/config/modeTextProtoManager';
import { getFuncName } from '../../../../data/config/qFuncopenProtoManger';
import type { Row } from '../../../../data/config/table';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { numberPairs, toNumber } from '../../../../framework/utils/text';
import type { Button } from '../../../../platform/kit/button';
import { onPress } from '../../../framework/buttonEffects';
import { godItemUI, godItemUIType } from '../../../framework/icons/heroIcon';
import { getWaysIcon } from '../../../framework/utils/itemTexts';
import { HandlerClickEventWithCloseAndOpenOther, isKeptByFight } from '../../../framework/utils/links';
import { drawScore, type Part } from './score';

// The three kinds of entries of the growth guide.

const SOURCE_HEIGHT = 96;
/**
 * The last source has no gap after it and is reckoned with its own height.
 */
const LAST_SOURCE_HEIGHT = 98;
const Listed = { exceptOnMiniIos: 0, always: 1 } as const;
const CORE = 1;

export function drawWay(way: Row<typeof q_stronger_way>, row: Part<'Way'>): void {
  // Missing until the server has sent the scores; `drawScore` then counts both numbers as 0.
  const score = services.data.CharactorNode.strongerScores.get(way.q_id);
  row.m_frame.url = `${ResPath.UIPath}bianqiang_kuang1.png`;
  row.m_icon.url = `${ResPath.UIPath}${way.q_Icon}.png`;
  row.m_name.text = way.q_modelName;
  row.m_about.text = way.q_model_descid;
  drawScore(row.m_score, score?.myscore, score?.svrScore);
  // The same number is both the function that decides whether the button shows and the target of
  // the link.
  offerWay(row.m_go, way.q_jump, way.q_jump);
}

export function drawResource(resource: Row<typeof q_getres_desc>, row: Part<'Resource'>): void {
  const list = row.m_content.m_body;
  const sources = sourcesOf(resource.q_getways);
  row.m_icon.url = ResPath.getGoodsIcon(resource.q_Icon);
  row.m_name.text = resource.q_itemName;
  row.m_about.text = resource.q_item_descid;
  list.rows<GetWay>(drawSource);
  // With three sources and a gap of 4 this is (4 + 96) × 2 + 98 = 298. Without sources the `&&`
  // ends at 0, which keeps the formula from giving a height to an empty list.
  list.height =
    sources.length && (list.rules.lineGap + SOURCE_HEIGHT) * (sources.length - 1) + LAST_SOURCE_HEIGHT;
  list.items = sources;
  // The list is given room for all its sources, so it doesn't scroll within the row.
  list.scrollPane.touch = false;
}

/** The ways of "way,flag;way,flag" that this client lists. */
export function sourcesOf(ways: string): GetWay[] {
  // "5,0;8,1" gives the ways 5 and 8, but only 8 on the mini iOS client. A pair with another flag
  // is left out, and so is an id without a row, as an empty list adds nothing in `flatMap`.
  return numberPairs(ways)
    .filter(
      ([, flag]) => flag === Listed.always || (flag === Listed.exceptOnMiniIos && !GameConfig.IS_MINI_IOS),
    )
    .flatMap(([id]) => q_getways.get(id) ?? []);
}

function drawSource({ q_Icon, q_typeId, q_descid }: GetWay, row: Part<'Source'>): void {
  // The function is the second part where there is one: "128_34" gives 34, and "128" alone gives
  // 128. The link still gets the whole text, so it leads to `Panel_128_34`.
  const [first, second = first] = q_typeId.split('_');
  const functionId = toNumber(second);
  row.m_icon.url = getWaysIcon(q_Icon);
  row.m_name.text = getFuncName(functionId);
  row.m_about.text = ModeTextProtoManager.Instance.get_q_getways_desc(q_descid);
  offerWay(row.m_go, functionId, q_typeId);
}

function offerWay(button: Button, functionId: number, target: number | string): void {
  // A function of 0 means that there is nowhere to go, so the button is hidden.
  button.visible = functionId > 0;
  button.title = lang('gotodo');
  onPress(button, () => {
    // Asked at the press and not at the drawing, since a fight may have begun in between.
    if (!isKeptByFight()) HandlerClickEventWithCloseAndOpenOther(`Panel_${target}`);
  });
}

export function drawTroop(troop: Row<typeof q_steertroop>, row: Part<'Troop'>): void {
  const { m_gods, m_coreLabel, m_core, m_aboutLabel, m_about } = row.m_content.m_body;
  // Reads "id,role,star" entries parted by semicolons. In "12,1,5;30,2" god 12 belongs to the core
  // and has 5 stars, while god 30 doesn't and, lacking a third part, gets the first star count of
  // its table row.
  const members = troop.q_gods.split(';').flatMap(entry => {
    const [id, role, star] = entry.split(',').map(Number);
    const god = GodProtoManager.Instance.getProto_god(id);
    return god ? [{ id, name: god.q_name, star: star ?? god.q_initStar, isCore: role === CORE }] : [];
  });
  row.m_name.text = troop.q_name;
  m_coreLabel.text = lang('627');
  m_aboutLabel.text = lang('628');
  // Joining no names gives an empty text, which is then replaced by the word for nothing.
  m_core.text = members.flatMap(({ name, isCore }) => (isCore ? name : [])).join('、') || lang('nothing');
  m_about.text = troop.q_troop_descid;
  m_gods.rows<(typeof members)[number]>(({ id, star }, icon) => {
    godItemUI(icon, { modelId: id, starCnt: star });
    godItemUIType(icon, 1);
  });
  m_gods.items = members;
}
