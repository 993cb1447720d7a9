/**
 * When Firefox takes a page into its memory, it loses the messages that the page was sending itself. React works on when
 * such a message arrives, so after a return it would wait forever. An empty message wakes it. Only React's own channel
 * gets one: it is the first, as the app imports this before React. This can go when Firefox keeps the messages.
 */
const { MessageChannel } = window;

window.MessageChannel = class extends MessageChannel {
  constructor() {
    super();
    window.MessageChannel = MessageChannel;
    window.addEventListener('pageshow', ({ persisted }) => {
      if (persisted) this.port2.postMessage(null);
    });
  }
};
