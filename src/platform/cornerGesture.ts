import { Stage, stage } from './node';

const corner = 50;
/** After a release at the top left, these corners in turn switch the test flag on. */
const way = ['bottom left', 'bottom right', 'top right', 'bottom left'];

let _step = 0;

/** Follows the hidden corner gesture. Called at every release, with its place on the stage. */
export function clickTst(x: number, y: number): void {
  const row = y < corner ? 'top' : y > stage.height - corner ? 'bottom' : '';
  const column = x < corner ? 'left' : x > stage.width - corner ? 'right' : '';
  const place = `${row} ${column}`;
  if (place === 'top left') {
    _step = 1;
  } else if (_step > 0) {
    if (place === way[_step - 1]) {
      if (++_step === 5) Stage.tstFlag = true;
    } else {
      _step = 0;
      Stage.tstFlag = false;
    }
  }
}
