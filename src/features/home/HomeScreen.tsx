import { Text, View } from 'react-native';

import { useNearbyRestaurantsQuery } from './Restaurants.generated';

export function HomeScreen() {
  const [{ data, error }] = useNearbyRestaurantsQuery({
    variables: { latitude: 40.74, longitude: -73.99, radius: 20 },
  });
  return (
    <View role="main">
      <Text>{error ? error.message : `${data?.restaurantsByLocation?.length} restaurants`}</Text>
    </View>
  );
}
