// Replaces React Native's animations, which weigh as much as a screen. The router animates only the shade of a pressed
// button, so here a value jumps to its end.
import { createElement, useEffect, useReducer } from 'react';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet';
import Text from 'react-native-web/dist/exports/Text';
import View from 'react-native-web/dist/exports/View';

class Value {
  watchers = new Set();

  constructor(current) {
    this.current = current;
  }

  setValue(next) {
    this.current = next;
    for (const watch of this.watchers) watch();
  }
}

function createAnimatedComponent(Component) {
  return function AtRest({ style, ...props }) {
    'use no memo'; // What a value holds changes without the component's knowledge.
    const entries = Object.entries(StyleSheet.flatten(style) ?? {});
    const [, redraw] = useReducer((count) => count + 1, 0);
    useEffect(() => {
      const values = entries.flatMap(([, value]) => (value instanceof Value ? value : []));
      for (const value of values) value.watchers.add(redraw);
      return () => {
        for (const value of values) value.watchers.delete(redraw);
      };
    });
    const current = entries.map(([name, value]) => [name, value instanceof Value ? value.current : value]);
    return createElement(Component, { ...props, style: Object.fromEntries(current) });
  };
}

const timing = (value, { toValue }) => ({
  start(onEnd) {
    value.setValue(toValue);
    onEnd?.({ finished: true });
  },
});

const parallel = (animations) => ({
  start(onEnd) {
    for (const animation of animations) animation.start();
    onEnd?.({ finished: true });
  },
});

export default {
  Value,
  timing,
  parallel,
  createAnimatedComponent,
  Text: createAnimatedComponent(Text),
  View: createAnimatedComponent(View),
};
