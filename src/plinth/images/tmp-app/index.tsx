/*
 * Draws one gallery, chosen by the family parameter of the route, once the fonts are ready.
 * Without the parameter it draws the images.
 */
import { useLocalSearchParams } from 'expo-router';
import { ScrollView } from 'react-native';
import { TitleText } from '../../text/TitleText';
import { COLORS } from '../../theme/colors';
import { useOrderAppFonts } from '../../theme/useOrderAppFonts';
import Headers from '../../headers/headers.gallery';
import Images from '../images.gallery';
import Links from '../../links/links.gallery';
/**
 * The parameter must match a key exactly, capital included: Links, not links.
 */
const all = { Headers, Images, Links };
export default function Page() {
  const { family } = useLocalSearchParams<{ family?: string }>();
  const [ok] = useOrderAppFonts();
  const Family = all[(family ?? 'Images') as 'Images'];
  // Stays below the hooks, which must run on every render.
  if (!ok) return null;
  return (
    <ScrollView role="tab" style={{ flex: 1, backgroundColor: COLORS.APP_BACKGROUND }} contentContainerStyle={{ gap: 40, padding: 16 }}>
      <TitleText size={3}>{family}</TitleText>
      <Family />
    </ScrollView>
  );
}
