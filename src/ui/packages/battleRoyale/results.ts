/*
 * Lays out two full-size dialogs: one with the player's own result, one with three champion cards
 * beside the same kind of figures. Both use SituationLine for their lists and ScoreBadge for the
 * score, so a change to either shows in both. In ScoreBadge the second picture is held at alpha 0
 * for the 250 ms in which the first lands, then swells to 1.6 and fades out. The champion cards
 * start at y 210 and follow 320 apart, at 210, 530 and 850, which leaves 10 between cards 310
 * high.
 */
import type { Components } from '../../../platform/kit/package';
import { alike } from '../parts';
import { oneButton, spot } from '../places';

/** The cards of the champions slide from here to there. */
export const CARD_WAY = [-245, 25] as const;

/**
 * Builds the entry of one card as a transition of its own, so that each card can be started
 * separately. slideIn('t1', 'rank1') moves rank1 from x -245 to 25 while it fades in over 300 ms.
 * A card is 240 wide, so at -245 its right edge lies at -5, just outside the dialog. The end, 25,
 * is also the x at which the cards are laid out; change one without the other and a card rests in
 * a different place after the slide. Until its transition plays, a card stands at 25, fully
 * visible. Only x and alpha are touched, so the rows keep their y.
 */
const slideIn = <const Name extends string>(name: Name, child: string) =>
  [name, { steps: [{ child, x: CARD_WAY, alpha: [0, 1], ms: 300, ease: 'quadOut' }] }] as const;

/** The player's own result, and the champions. */
export const resultViews = {
  BattleRoyaleResultDlg: {
    size: [720, 1280],
    children: [
      ['bg', 'shape', { x: 40, y: 420, w: 640, h: 700, skin: 'panel' }],
      ['topBox', 'component', spot(0, 200)],
      ['topEffectBg', 'component', spot(49, 0)],
      ['process', 'PageBattleRoyale/ResultBar', { x: 150, y: 450 }],
      ['rank', 'PageBattleRoyale/ResultRanks', { x: 80, y: 520 }],
      ['items', 'list', { x: 80, y: 630, w: 420, h: 280, item: 'PageBattleRoyale/SituationLine' }],
      ['score', 'PageBattleRoyale/ScoreBadge', { x: 505, y: 690 }],
      ['desc', 'text', { x: 80, y: 920, w: 560, h: 80, skin: 'heading', align: 'center', wrap: true }],
      ['sureButton', 'AppPreload/Button', { ...oneButton, bottom: 190 }],
    ],
    controllers: [['c1', 'unranked', 'ranked']],
    gears: [{ on: 'c1', page: 0, child: 'rank', set: { visible: false } }],
  },
  ResultBar: {
    size: [420, 56],
    children: [
      ['bg', 'shape', { x: 64, y: 13, w: 356, h: 30, skin: 'track' }],
      ['fg', 'loader', { x: 67, y: 16, w: 350, h: 24, skin: 'header' }],
      ['icon', 'loader', { x: 0, y: 0, w: 56, h: 56 }],
      ['num', 'rich', { x: 67, y: 13, w: 350, h: 30, skin: 'number', align: 'center', valign: 'middle' }],
    ],
  },
  ResultRanks: {
    size: [560, 96],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ...alike('text', ['personalText', 'guildText'], { x: 0, y: 6, w: 280, h: 32, skin: 'soft', align: 'center' }, [280, 0]),
      ...alike('text', ['personalRank', 'guildRank'], { x: 0, y: 40, w: 280, h: 50, skin: 'title', align: 'center' }, [280, 0]),
    ],
  },
  SituationLine: {
    size: [420, 54],
    children: [
      ['icon', 'loader', { x: 24, y: 27, w: 44, h: 44, pivot: [0.5, 0.5], anchored: true }],
      ['name', 'rich', { x: 56, y: 0, w: 364, h: 54, size: 22, valign: 'middle' }],
    ],
  },
  ScoreBadge: {
    size: [150, 150],
    children: alike('loader', ['score', 'score2'], { fill: true, pivot: [0.5, 0.5] }),
    transitions: [
      [
        't0',
        {
          steps: [
            { child: 'score', scale: [3, 1], alpha: [0, 1], ms: 250 },
            { child: 'score2', alpha: [0, 0], ms: 250 },
            { child: 'score2', scale: [1, 1.6], alpha: [0.8, 0], at: 250, ms: 250 },
          ],
        },
      ],
    ],
  },
  BattleRoyaleResult2Dlg: {
    size: [720, 1280],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover' }],
      ['guang', 'loader', { x: 260, y: 200, w: 460, h: 600, fit: 'stretch' }],
      ['modelNode', 'component', spot(480, 740)],
      ['bg1', 'loader', { x: 280, y: 820, w: 420, h: 302, fit: 'stretch' }],
      ...alike('PageBattleRoyale/ChampionCard', ['rank0', 'rank1', 'rank2'], { x: 25, y: 210 }, [0, 320]),
      ['nameBack', 'shape', { x: 284, y: 612, w: 424, h: 200, skin: 'toast', alpha: 0.85 }],
      ['name', 'text', { x: 300, y: 622, w: 270, h: 46, skin: 'title' }],
      ['server', 'CommonCom/ServerLabelCom', { x: 580, y: 630 }],
      ['guild', 'rich', { x: 300, y: 672, w: 390, h: 32, size: 22 }],
      ...alike('text', ['personalText', 'guildText'], { x: 300, y: 716, w: 195, h: 30, skin: 'soft' }, [195, 0]),
      ...alike('text', ['personalRank', 'guildRank'], { x: 300, y: 748, w: 195, h: 56, skin: 'title', size: 44 }, [195, 0]),
      ...alike('text', ['noPersonalRank', 'noGuildRank'], { x: 300, y: 748, w: 195, h: 56, skin: 'name' }, [195, 0]),
      ['items', 'list', { x: 296, y: 836, w: 400, h: 280, item: 'PageBattleRoyale/SituationLine' }],
      ['score', 'PageBattleRoyale/ScoreBadge', { x: 70, y: 60 }],
      ['sureButton', 'AppPreload/Button', oneButton],
    ],
    transitions: [slideIn('t0', 'rank0'), slideIn('t1', 'rank1'), slideIn('t2', 'rank2')],
  },
  ChampionCard: {
    size: [240, 310],
    children: [
      ['bg', 'loader', { fill: true, fit: 'stretch' }],
      ['modelNode', 'component', spot(120, 206)],
      ['rank', 'PageBattleRoyale/ChampionRank', { x: 8, y: 8 }],
      ['server', 'CommonCom/ServerLabelCom', { center: 'x', y: 214 }],
      ['name', 'text', { x: 10, y: 242, w: 220, h: 34, skin: 'name', align: 'center' }],
      ['guild', 'CommonCom/zhanmengCom', { x: 24, y: 274, scale: 0.85 }],
    ],
  },
  ChampionRank: {
    size: [46, 46],
    children: [
      ['bg', 'shape', { fill: true, skin: 'roundGold' }],
      ['place', 'text', { fill: true, skin: 'number', size: 26, align: 'center' }],
    ],
    controllers: [['c1', 'none', 'first', 'second', 'third']],
    gears: [1, 2, 3].map(page => ({ on: 'c1', page, child: 'place', set: { text: String(page) } })),
  },
} as const satisfies Components;
