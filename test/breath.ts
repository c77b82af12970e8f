// Answers after 4 real milliseconds. A worker does it, since pages behind others have slow timers.
addEventListener('message', () => setTimeout(() => postMessage(0), 4));
