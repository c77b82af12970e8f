/**
 * Asks the canvas for a WebGL 2 context, shows and logs the answer, and passes it to the native
 * shell if that has a method for it.
 */
const canvas = document.querySelector('canvas');
const supportwebgl = !!canvas.getContext('webgl2'); // the game isn't drawn with less
const answer = `该浏览器支持webgl ?${supportwebgl}`;
document.getElementById('answer').textContent = answer;
console.log(answer);

const callback = 'native_callback_supportwebgl';
if (typeof window.native?.supportwebgl === 'function') {
  // The shell gets only this name, so the function must be on window before the call. Once called,
  // it removes itself.
  window[callback] = () => delete window[callback];
  window.native.supportwebgl(callback, JSON.stringify({ supportwebgl }));
} else {
  console.log('the shell has no method supportwebgl');
}
