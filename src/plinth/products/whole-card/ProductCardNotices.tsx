/*
 * Stacks up to two caution tags, the restriction above the unavailability. An empty string counts
 * as no notice.
 */
import { View } from 'react-native';

import { TagAlert } from '../../tags/TagAlert';
import { SIZES } from '../../theme/sizes';

export type ProductCardNoticesProps = {
  /** That the dish does not suit the guest. */
  restrictionNotice?: string;
  /** That it can't be had. */
  unavailableNotice?: string;
};

export function ProductCardNotices({ restrictionNotice, unavailableNotice }: ProductCardNoticesProps) {
  // Without this exit, a card that has no notices would still get the box's top padding as blank
  // space.
  if (!restrictionNotice && !unavailableNotice) return null;
  return (
    <View style={{ gap: SIZES[2], paddingTop: SIZES[4] }}>
      {restrictionNotice ? <Notice>{restrictionNotice}</Notice> : null}
      {unavailableNotice ? <Notice>{unavailableNotice}</Notice> : null}
    </View>
  );
}

function Notice({ children }: { children: string }) {
  return (
    <TagAlert palette="caution" size="medium">
      {children}
    </TagAlert>
  );
}
