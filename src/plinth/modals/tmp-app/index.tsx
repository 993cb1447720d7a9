/*
 * The home screen, with one button that opens the bag and another that does nothing when pressed.
 */
import { router } from 'expo-router';
import { View } from 'react-native';
import { Button } from '../../buttons/Button';
export default function Home() {
  return (
    <View>
      <Button onPress={() => {}}>Other</Button>
      <Button onPress={() => router.push('/bag')}>Bag</Button>
    </View>
  );
}
