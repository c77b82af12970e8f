/*
 * Registers an advert that runs for as long as the player's advert tally is not zero, and a player
 * button that flips that tally between 0 and 1. Pressing the advert's mission ends the advert and
 * sends the message that opens the caravan's panel.
 */
import { ActivityType } from '../../../src/data/nodes/activities/activityKinds';
import { NotifyOpenOActivityPanelMsg } from '../../../src/protocol/activities';
import { playerButton } from '../buttons';
import { activity, tally } from './running';
import { missionButton, text } from './widgets';

/**
 * The id under which offers.ts registers the caravan, as a bigint because the message takes it so.
 */
const CARAVAN = 2922n;

activity({
  id: 2951,
  name: 'The caravan is here',
  icon: 'bag',
  type: ActivityType.advert,
  panels: [],
  modelType: 0,
  runs: turn => !!tally(turn, 'advert').value,
  missions: turn => [
    {
      modelType: 0,
      widgets: [
        text(0, 'res/ui/activity/advert.png'),
        text(
          1,
          'The caravan has come! It trades beads for heroes and stones, and stays as long as the camels drink. Ask on the square for the master with the red hat, and tell him what you can spare. Whoever comes late finds footprints in the sand.',
        ),
        missionButton(2, 2, 'Have a look'),
      ],
      press() {
        tally(turn, 'advert').value = 0;
        turn.send(new NotifyOpenOActivityPanelMsg({ activityId: CARAVAN }));
      },
    },
  ],
});

playerButton('Activities', 'Begin or end an advert', turn => {
  const advert = tally(turn, 'advert');
  advert.value = Number(!advert.value);
});
