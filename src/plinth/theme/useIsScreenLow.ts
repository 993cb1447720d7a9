import { Dimensions } from 'react-native';

import { useWindowReading } from './useWindowReading';

/** In px: a turned phone is lower. */
const LEAST_HEIGHT = 480;

const checkIfLow = () => Dimensions.get('window').height < LEAST_HEIGHT;

/** On a low screen, what matters most would only show after one has scrolled. So the rest gives way. */
export const useIsScreenLow = () => useWindowReading(checkIfLow);
