import { View } from 'react-native';

import { TitleText } from '@/plinth/text';

export function NotFoundViewV2() {
  return (
    <View role="main">
      <TitleText>Oops! Nothing to see here.</TitleText>
    </View>
  );
}
