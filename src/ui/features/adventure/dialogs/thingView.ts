/*
 * Fills a view built on the event dialog's layout with the name, description and picture of one
 * adventure thing.
 */
import { ResPath } from '../../../../core/resPath';
import type { AdvThing } from '../../../../data/config/adventure/advTables';
import { layout } from '../../../framework/layout';
import { PageAdventure } from '../../../packages/PageAdventure';
import { thingTexts } from '../parts';

/** A thing with its picture, its description and one button. */
export const ThingView = layout(PageAdventure, 'AdvEventDlg', {
  close: 'm_Close',
  heading: 'm_title',
  scene: 'm_picture',
  desc: 'm_desc',
  button: 'm_button',
});

export function drawThing(ui: ReturnType<typeof ThingView.parts>, thing: AdvThing | undefined) {
  const { name, desc } = thingTexts(thing);
  ui.heading.text = name;
  ui.desc.html = desc;
  // Assigned with or without a thing, so a view that is drawn again doesn't keep the earlier
  // picture.
  ui.scene.url = thing ? `${ResPath.advUrl}${thing.q_icon}${ResPath.FileType[0]}` : '';
}
