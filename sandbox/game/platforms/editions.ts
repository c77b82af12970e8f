/*
 * Adds a button for each edition that writes its name into the world's switches, and an activity,
 * a picture with a web address, that runs only while that switch is 'community'.
 */
import { type EditionName, editions } from '../../editions';
import { activity } from '../activities/running';
import { text } from '../activities/widgets';
import { button } from '../buttons';

for (const name of Object.keys(editions) as EditionName[]) {
  button('Editions, from the next loading of the game on', editions[name].title, world => {
    world.switches.edition = name;
  });
}

activity({
  id: 18122,
  name: 'A page outside',
  icon: 'map',
  type: 'ClientJump',
  panels: [],
  modelType: 0,
  runs: ({ world }) => world.switches.edition === 'community',
  widgets: () => [text(0, 'res/ui/jump_page.jpg'), text(1, 'https://example.org/festival')],
});
