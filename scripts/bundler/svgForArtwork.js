// What icons are drawn with. The package would load each of its elements at once.

export { default as Path } from 'react-native-svg/src/elements/Path';
export { default } from 'react-native-svg/src/elements/Svg';
