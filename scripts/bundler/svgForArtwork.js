// Exports the elements that icons are drawn with. The package itself would load all of its elements at once.

export { default as Path } from 'react-native-svg/src/elements/Path';
export { default } from 'react-native-svg/src/elements/Svg';
