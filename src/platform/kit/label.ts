import { TextField } from '../text/textField';
import { Component } from './component';
import { Loader } from './loader';

/** A component with a text and a picture: its children "title" and "icon", as far as it has them. */
export class Label extends Component {
  /** The text itself, to give it another look; a title may stand in a label of its own. */
  get titleField(): TextField | undefined {
    const title = this.child('title');
    return title instanceof Label ? title.titleField : title instanceof TextField ? title : undefined;
  }
  get title(): string {
    return this.titleField?.text ?? '';
  }
  set title(value: string) {
    const field = this.titleField;
    if (field) field.text = value;
  }

  get icon(): string {
    const loader = this.child('icon');
    return loader instanceof Loader ? loader.url : '';
  }
  set icon(value: string) {
    const loader = this.child('icon');
    if (loader instanceof Loader) loader.url = value;
  }
}
