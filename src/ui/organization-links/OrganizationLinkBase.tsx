/*
 * Shows a text link that opens in a new tab, followed by its icon if it has one.
 */
import { useRef } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';

import type { OrganizationLink as LinkEntry } from '@/domain/content/organization-links/OrganizationLinksSection';
import { Image } from '@/plinth/images';
import { TextLink } from '@/plinth/links';
import { theme, usePressableState } from '@/plinth/theme';

/** A link to one of the company's pages, with an icon. */
export function OrganizationLinkBase({ link: { label, url, icon } }: { link: LinkEntry }) {
  // The ref is on the view around the text only, so pointing at the icon doesn't underline the
  // link.
  const text = useRef<HostInstance>(null);
  const { isHovered } = usePressableState(text);
  // The empty `alt` marks the icon as decoration, since the label already names the link.
  return (
    <View style={styles.row}>
      <View ref={text}>
        <TextLink href={url} newTab underline={isHovered} sizeMatch={['16']}>
          {label}
        </TextLink>
      </View>
      {icon && <Image source={icon} alt="" contentFit="contain" style={styles.icon} />}
    </View>
  );
}

export const OrganizationLink = { Base: OrganizationLinkBase };

/**
 * The row's minimum height equals the icon's, so a one-line link without an icon doesn't make a
 * lower row.
 */
const styles = StyleSheet.create({
  row: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: theme.spacing[2] },
  icon: { width: 32, height: 24 },
});
