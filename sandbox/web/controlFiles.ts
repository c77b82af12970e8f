// What the page /sandbox loads: its policy takes nothing that stands in the page itself.

export const controlStyle = `
body {
  max-width: 640px;
  margin: 2em auto;
  padding: 0 1em;
  background: #271e50;
  color: #fdf3dc;
  font: 16px / 1.5 sans-serif;
}
h1,
p {
  margin: 0.4em 0;
}
a,
legend {
  color: #ffd97a;
}
fieldset {
  margin: 1em 0;
  border: 1px solid #6a5bb0;
  border-radius: 10px;
}
label {
  display: block;
  margin: 0.4em 0;
}
button {
  margin: 0.2em 0.4em 0.2em 0;
  padding: 0.3em 0.8em;
  border: 0;
  border-radius: 8px;
  background: #ffd97a;
  font: inherit;
}
figure {
  display: inline-block;
  width: 110px;
  margin: 6px;
  text-align: center;
}
figure img {
  width: 90px;
}
`;

/**
 * The text of the function, wrapped in a call, becomes the whole script. A function declaration is
 * hoisted, so its text can be taken before it stands here.
 */
export const controlScript = `(${run})()`;

/** Runs in the page, so it may use nothing from outside. */
function run(): void {
  const send = async (change: URLSearchParams) => {
    // A request that fails becomes undefined, so it ends in the same message as a bad status.
    const reply = await fetch(`/sandbox?${change}`, { method: 'POST' }).catch(() => undefined);
    if (!reply?.ok) {
      document.querySelector('output')!.value = 'The sandbox does not answer.';
      return;
    }
    // The answer is a whole page, but just its message and its clock are taken over. The form
    // stays as it is, with the player chosen in it.
    const now = new DOMParser().parseFromString(await reply.text(), 'text/html');
    for (const part of ['output', 'time'])
      document.querySelector(part)!.replaceWith(now.querySelector(part)!);
  };
  const playAs = (account: string, wish = '') => {
    // Without one the login screen gives a guest a name that nobody guesses.
    if (account === 'new') localStorage.removeItem('uid');
    else localStorage.setItem('uid', account);
    location.assign(`/${wish}`);
  };

  document.querySelector('form')?.addEventListener('change', ({ target }) => {
    const { name, type, checked, value } = target as HTMLInputElement;
    if (name === 'player') return;
    // An empty box still has its value "on", so "off" must be put in its place: debug=on when
    // ticked, debug=off when cleared.
    void send(new URLSearchParams({ [name]: type === 'checkbox' && !checked ? 'off' : value }));
  });
  document.addEventListener('click', ({ target }) => {
    if (!(target instanceof HTMLButtonElement)) return;
    const { account, wish, question } = target.dataset;
    if (question && !confirm(question)) return;
    if (account) playAs(account, wish);
    else {
      // Without an account, the button's own text tells the server what to do, so a title is also
      // a key.
      const player = document.querySelector('select[name=player]') as HTMLSelectElement;
      void send(new URLSearchParams({ do: target.textContent ?? '', player: player.value }));
    }
  });
}
