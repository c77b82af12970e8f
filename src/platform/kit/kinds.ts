/*
 * Ties each kind name to the type of the node made for it; the table of makers in build.ts is
 * keyed by this interface, so a kind added here without a maker there doesn't compile.
 */
import type { Shape, View3D } from '../leaves';
import type { TextField } from '../text/textField';
import type { TextInput } from '../text/textInput';
import type { Button } from './button';
import type { Component } from './component';
import type { Group } from './group';
import type { Label } from './label';
import type { List } from './list';
import type { Loader } from './loader';
import type { MovieClip } from './movieClip';
import type { ProgressBar } from './progressBar';
import type { Slider } from './slider';

/** What packages call the kit's parts. */
export interface Kinds {
  component: Component;
  button: Button;
  label: Label;
  progress: ProgressBar;
  slider: Slider;
  list: List;
  loader: Loader;
  image: Loader;
  text: TextField;
  /** A text with tags. */
  rich: TextField;
  input: TextInput;
  clip: MovieClip;
  /**
   * The maker gives a SkinShape, of which callers see the Shape.
   */
  shape: Shape;
  group: Group;
  view3d: View3D;
}
