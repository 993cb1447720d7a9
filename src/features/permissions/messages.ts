import { defineMessages } from 'react-intl';

export const pushMessages = defineMessages({
  title: { id: '13chn1', defaultMessage: 'Get the most out of our app…' },
  text: {
    id: 'liHlUN',
    defaultMessage: 'When you turn on push notifications, you’ll get surprise offers, menu updates and more.',
  },
  skip: { id: 'NWjAd8', defaultMessage: 'Not now' },
  allow: { id: 'EH1EIa', defaultMessage: 'Turn on notifications' },
});

export const locationMessages = defineMessages({
  title: { id: 'leb5yh', defaultMessage: 'Enable\nlocation for\nfaster ordering.' },
  text: { id: 'SbS0Ed', defaultMessage: 'Enable location settings for personalized offers and deals.' },
  skip: { id: 'U/Dlkv', defaultMessage: 'Not now' },
  allow: { id: 'ft4aIr', defaultMessage: 'Enable Location Services' },
});
