/*
 * Supplies the views of the display and wraps them in objects that belong to a fight. Labels, name
 * fields and bars are first sought in a pool under their key and otherwise made through
 * `fightScreen.createView`; talk bubbles and loaders are made anew. The wrapper is new each time,
 * and just the view inside is used again, so whatever an earlier user changed has to be reset.
 * Where no view can be made, the wrapper is given null. Recycling must use the same key as the
 * search, or the piece is not found again.
 */
import { center } from '../../../d3/core/center';
import type { Component } from '../../../platform/kit/component';
import { Loader } from '../../../platform/kit/loader';
import type { DisplayNode } from '../../../platform/node';
import { TextField } from '../../../platform/text/textField';
import type { BaseFight } from '../../base/baseFight';
import { fightScreen } from '../../ports';
import { HUDBuffText, HUDComponent, HUDLoader, HUDTextAddHp, HUDTextField } from './hudObjects';
import { HUDPool, HUDPoolType, recycleHUDRes } from './hudPool';

const LABEL_SIZE = 300;
const FONT_SHARE = 0.65;
const LARGEST_FONT = 45;
const NAME_COLOR = '#E5E1E1';
/**
 * Number of name fields that `preCreateRes` puts into the pool ahead of need.
 */
const PREPARED_NAMES = 30;

/** Makes the pieces of the head-up display, from the pools where it can. Each stands centred on its point. */
export class HUDFactory {
  static readonly Instance = new HUDFactory();

  // Components of the package D3FightFont. Damage that ends in 2 is dealt by the enemy.
  static readonly CutHpLabel = 'CutHpLabel';
  static readonly CutHpLabel2 = 'CutHpLabel2';
  static readonly CutHpLabelCrit = 'CutHpLabelCrit';
  static readonly CutHpLabelCrit2 = 'CutHpLabelCrit2';
  static readonly CutHpLabelSmallSkill = 'CutHpLabelSmallSkill';
  static readonly CutHpLabelSmallSkill2 = 'CutHpLabelSmallSkill2';
  static readonly CutHpLabelSmallSkillCrit = 'CutHpLabelSmallSkillCrit';
  static readonly CutHpLabelSmallSkillCrit2 = 'CutHpLabelSmallSkillCrit2';
  static readonly CutHpLabelBigSkill = 'CutHpLabelBigSkill';
  static readonly CutHpLabelBigSkill2 = 'CutHpLabelBigSkill2';
  static readonly CutHpLabelBigSkillCrit = 'CutHpLabelBigSkillCrit';
  static readonly CutHpLabelBigSkillCrit2 = 'CutHpLabelBigSkillCrit2';
  static readonly CutHpLabelGodInjure = 'CutHpLabelGodInjure';
  static readonly CutHpLabelGodInjure2 = 'CutHpLabelGodInjure2';
  static readonly CutHpLabelGodInjureCrit = 'CutHpLabelGodInjureCrit';
  static readonly CutHpLabelGodInjureCrit2 = 'CutHpLabelGodInjureCrit2';
  static readonly MissLabel = 'MissLabel';
  static readonly AddHpLabel = 'AddHpLabel';
  static readonly KillSp1Label = 'KillSp1Label';
  static readonly BuffText = 'BuffText';
  static readonly BuffText2 = 'BuffText2';

  readonly recycleHUDRes = recycleHUDRes;
  readonly recycleHUDNameText = recycleHUDRes;
  /** Font sizes by label name: a pooled label no longer knows the size of its design. */
  private readonly sizeDic = new Map<string, number>();

  /** All kinds are alike. A pooled label comes hidden: the caller shows it. */
  createHUDFightLabel(fight: BaseFight, name: string, _kind = 0): HUDTextAddHp {
    const text = new HUDTextAddHp(fight).setComponent(labelComponent(name));
    text.labelName = name;
    const label = text.getLabel();
    if (label) {
      // Reckoned from the design's size the first time and remembered, since a pooled label
      // already has the smaller font and would shrink with each use. A design of 50 gives 32.5,
      // rounded up to 33; one of 80 would give 52 and is held at 45.
      const size = this.sizeDic.get(name) ?? Math.min(Math.ceil(FONT_SHARE * label.fontSize), LARGEST_FONT);
      this.sizeDic.set(name, size);
      label.fontSize = size;
    }
    return text;
  }

  createHUDBuffText(fight: BaseFight): HUDBuffText {
    return buffText(fight, HUDFactory.BuffText);
  }

  createHUDDeBuffText(fight: BaseFight): HUDBuffText {
    return buffText(fight, HUDFactory.BuffText2);
  }

  createNameText(fight: BaseFight): HUDTextField {
    const field = fromPool<TextField>(HUDPoolType.NameText) ?? newNameField();
    // A pooled field still has the text, colour and transparency of its last owner, so everything
    // that `ComNameText` can change is set back here.
    if (field) Object.assign(field, { text: '', stroke: 1, color: NAME_COLOR, alpha: 1, visible: true });
    const text = new HUDTextField(fight);
    text.m_resName = HUDPoolType.NameText;
    text.setTextField(field);
    return text;
  }

  preCreateRes() {
    for (let i = 0; i < PREPARED_NAMES; i++) recycleHUDRes(HUDPoolType.NameText, newNameField());
  }

  createHPBar(fight: BaseFight): HUDComponent {
    // A bar from the pool keeps the pivot that `standing` once gave it. Its contents are reset by
    // the constructor of `HpBar`.
    return new HUDComponent(fight).setComponent(fromPool<Component>(HUDPoolType.HpBar) ?? standing('HpBar'));
  }

  recycleHpBar(component: Component | null) {
    recycleHUDRes(HUDPoolType.HpBar, component);
  }

  /** It ends at its point, and the right one begins there. */
  createPlayerTalkLeft(fight: BaseFight): HUDComponent {
    return new HUDComponent(fight).setComponent(standing('PlayerTalk', 1));
  }

  createPlayerTalkRight(fight: BaseFight): HUDComponent {
    return new HUDComponent(fight).setComponent(standing('PlayerTalkRight', 0));
  }

  createNpcTalkIcon(fight: BaseFight): HUDComponent {
    return new HUDComponent(fight).setComponent(standing('NpcTalk'));
  }

  createHUDLoader(fight: BaseFight): HUDLoader {
    const loader = new HUDLoader(fight);
    loader.setLoader(new Loader());
    return loader;
  }

  createLoadModelProgress(): Component | null {
    return fightScreen.createView('D3', 'LoadModelProgress');
  }

  createFightBeginTextUp(): TextField | null {
    return firstText('FightBeginTextUp');
  }

  createFightBeginTextDown(): TextField | null {
    return firstText('FightBeginTextDown');
  }

  /**
   * The key is put together just as in `labelComponent`: the name `BuffText` becomes
   * `FightLabelBuffText`. Pass the same name the label was made with.
   */
  recycleHUDFightLabel(name: string, component: Component | null) {
    recycleHUDRes(HUDPoolType.FightLabel + name, component);
  }

  /** Saves the pooled pieces that stand on a layer which is going away, and those that stand nowhere. */
  changePoolItemParent(layer?: DisplayNode | null) {
    for (const key of FLAT_POOLS) {
      for (const piece of HUDPool.getList<DisplayNode>(key)) {
        // A piece on some other layer stays where it is. Called without a layer, this skips each
        // piece that has a parent, so just the loose ones are moved.
        if (piece.parent && piece.parent !== layer) continue;
        // Taken off its old layer before that goes away, then kept on the pool's own layer, if
        // there is one.
        piece.removeSelf();
        center.layerPool2D?.add(piece);
      }
    }
  }
}

/**
 * Gathers the static strings of the class, while `Instance` drops out as an object. A new label
 * name added there is thus covered by `changePoolItemParent` without further work, but any other
 * static string would become a pool key too.
 */
const LABEL_NAMES = Object.values(HUDFactory).filter(value => typeof value === 'string');
const FLAT_POOLS = [
  ...LABEL_NAMES.map(name => HUDPoolType.FightLabel + name),
  HUDPoolType.HpBar,
  HUDPoolType.NameText,
];

/**
 * Frees the piece from the layer it was kept on, so that it can be added elsewhere. Gives
 * undefined when the pool has nothing under the key, and the caller then makes a new one.
 */
function fromPool<T extends DisplayNode>(key: string): T | undefined {
  const piece = HUDPool.get<T>(key);
  piece?.removeSelf();
  return piece;
}

function labelComponent(name: string): Component | null {
  const pooled = fromPool<Component>(HUDPoolType.FightLabel + name);
  if (pooled) return pooled;
  const component = fightScreen.createView('D3FightFont', name);
  // A fixed square with its pivot in the middle, so the point lies 150 from each edge however long
  // the text is. Pooled labels were given this when they were first made.
  component?.setSize(LABEL_SIZE, LABEL_SIZE);
  component?.setPivot(0.5, 0.5, true);
  return component;
}

/**
 * Unlike `createHUDFightLabel`, this leaves the font at the size it has.
 */
function buffText(fight: BaseFight, name: string): HUDBuffText {
  const text = new HUDBuffText(fight).setComponent(labelComponent(name));
  text.setResName(name);
  return text;
}

/** A view whose foot is its point. */
function standing(name: string, pivotX = 0.5): Component | null {
  const view = fightScreen.createView('D3', name);
  view?.setPivot(pivotX, 1, true);
  return view;
}

/**
 * Lifts the first child out of a freshly made view and drops the view around it. The result is
 * null if there is no view, no child, or the child is not a text field.
 */
function firstText(name: string): TextField | null {
  const field = fightScreen.createView('D3', name)?.children[0];
  field?.removeSelf();
  return field instanceof TextField ? field : null;
}

/**
 * The pivot is at the middle of the lower edge, so a name grows evenly to both sides and stands on
 * its point.
 */
function newNameField(): TextField | null {
  const field = firstText('NameText');
  field?.setPivot(0.5, 1, true);
  return field;
}
