/*
 * Shows the grid of ingredient cards as a scrolling page of its own.
 */
import { ScrollView } from 'react-native';
import { useOrderAppFonts } from '@/plinth/theme';
import { GalleryGrid } from '../gallery/GalleryGrid';
export default function Page() {
  useOrderAppFonts();
  return <ScrollView><GalleryGrid /></ScrollView>;
}
