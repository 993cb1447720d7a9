/*
 * Draws the pieces of an invitation to a group order and leaves their arrangement to the screen
 * that uses them. Apart from the brief check mark after copying, the pieces keep no state: the
 * link and the actions come in as props, and presses go back out through callbacks. The link row
 * waits for its callback's answer before it confirms anything. The share buttons and the done
 * button pass no press event on, so their callbacks run without arguments.
 */
import { useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { Pressable, StyleSheet, View } from 'react-native';

import { canShare } from '@/device/links/openNativeShare';
import { Button } from '@/plinth/buttons';
import { Icon, type IconName } from '@/plinth/icons';
import { FadeView } from '@/plinth/images/FadeView';
import { BodyText, DisplayText, LabelText } from '@/plinth/text';
import { OPACITY, theme } from '@/plinth/theme';
import { canHover } from '@/plinth/theme/canHover';
import { focusRing } from '@/plinth/theme/focusRing';

const messages = {
  title: { id: 'group-ordering.share.title', defaultMessage: 'Invite your guests' },
  text: {
    id: 'group-ordering.share.text',
    defaultMessage: 'Share this link so everyone can add to the order.',
  },
  copy: { id: 'group-ordering.share.copy', defaultMessage: 'Copy link' },
  others: { id: 'group-ordering.share.others', defaultMessage: 'OR SHARE VIA' },
  email: { id: 'group-ordering.share.email', defaultMessage: 'Email' },
  textMessage: { id: 'group-ordering.share.textMessage', defaultMessage: 'Message' },
  more: { id: 'group-ordering.share.more', defaultMessage: 'More' },
  done: { id: 'group-ordering.share.done', defaultMessage: 'Done' },
} as const;

/** The parts of the invitation to a group order. */
export const GroupOrderShare = {
  Header: GroupOrderShareHeader,
  LinkRow: GroupOrderShareLinkRow,
  ShareActions: GroupOrderShareActions,
  DoneButton: GroupOrderShareDoneButton,
} as const;

/**
 * Function declarations are hoisted, which lets the object above name the four components before
 * they appear. Turned into const arrow functions, they would not be initialized yet when that
 * object is built.
 */
function GroupOrderShareHeader() {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.header}>
      <DisplayText sizeMatch={['32', '40']} role="heading" aria-level={1}>
        {formatMessage(messages.title)}
      </DisplayText>
      <BodyText sizeMatch={['16']}>{formatMessage(messages.text)}</BodyText>
    </View>
  );
}

interface LinkRowProps {
  joinLink: string;
  /** Copies the link, and tells whether that worked. */
  onCopyLink: () => Promise<boolean>;
}

/** The time for which the button confirms that it has copied the link. */
const CONFIRMATION_MS = 800;

function GroupOrderShareLinkRow({ joinLink, onCopyLink }: LinkRowProps) {
  const { formatMessage } = useIntl();
  const [hasCopied, setHasCopied] = useState(false);
  // Holds the ids of the timers in a ref, since adding one needn't cause a render. The Set stays
  // the same object for the component's whole life.
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => {
    // The cleanup keeps the Set itself, not a copy, so it also sees timers added long after this
    // effect ran and can cancel them on unmount.
    const { current } = timers;
    return () => current.forEach(clearTimeout);
  }, []);

  // A false answer leaves the button as it is, with its label showing. A true answer shows the
  // check mark at once, and the timer takes it away 800 ms later.
  const copy = async () => {
    if (!(await onCopyLink())) return;
    setHasCopied(true);
    timers.current.add(setTimeout(() => setHasCopied(false), CONFIRMATION_MS));
  };
  return (
    <View style={styles.linkRow}>
      <View style={styles.link}>
        <BodyText sizeMatch={['16']} numberOfLines={1}>
          {joinLink}
        </BodyText>
      </View>
      <View>
        <Button size="large" onPress={copy}>
          {formatMessage(messages.copy)}
        </Button>
        {/* The check mark covers the label. */}
        <FadeView show={hasCopied} style={styles.check}>
          <Icon name="IconCheck" width={18} height={18} color={theme.colors.CREAM} />
        </FadeView>
      </View>
    </View>
  );
}

/**
 * All three callbacks are required, even onShareMore, whose button may not be drawn.
 */
type ShareActionsProps = Record<'onShareEmail' | 'onShareMessage' | 'onShareMore', () => void>;

function GroupOrderShareActions({ onShareEmail, onShareMessage, onShareMore }: ShareActionsProps) {
  const { formatMessage } = useIntl();
  // canShare is asked on each render. Where it says no, the row holds two buttons instead of
  // three.
  return (
    <View style={styles.actions}>
      <LabelText sizeMatch={['12']}>{formatMessage(messages.others)}</LabelText>
      <View style={styles.actionRow}>
        <ShareActionButton icon="IconEmail2" label={formatMessage(messages.email)} onPress={onShareEmail} />
        <ShareActionButton icon="IconMessage2" label={formatMessage(messages.textMessage)} onPress={onShareMessage} />
        {canShare() && <ShareActionButton icon="IconDots" label={formatMessage(messages.more)} onPress={onShareMore} />}
      </View>
    </View>
  );
}

interface ShareActionButtonProps {
  icon: IconName;
  label: string;
  onPress: () => void;
}

/**
 * The label serves both as the visible text and as the accessible name, so the two can't drift
 * apart. The pressed state dims the whole button, while hovering changes just the round ground
 * behind the icon, and that only where canHover holds.
 */
function ShareActionButton({ icon, label, onPress }: ShareActionButtonProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.action, focusRing, pressed && styles.pressed]}
    >
      {({ hovered }) => (
        <>
          <View style={[styles.actionIcon, hovered && canHover && styles.hovered]}>
            <Icon name={icon} width={24} height={24} color={theme.colors.TEXT_COLOR} />
          </View>
          <BodyText sizeMatch={['14']}>{label}</BodyText>
        </>
      )}
    </Pressable>
  );
}

function GroupOrderShareDoneButton({ onPress }: { onPress: () => void }) {
  // The hook is called inside the JSX, but on every render and under no condition, so the order of
  // hooks stays stable.
  return (
    <Button palette="kale" size="large-wide" width="100%" onPress={() => onPress()}>
      {useIntl().formatMessage(messages.done)}
    </Button>
  );
}

/**
 * Width and height of the round ground; half of it, 28, is the corner radius that makes the square
 * a circle.
 */
const ICON_GROUND = 56;

const { DARK_KALE } = OPACITY;

/**
 * The check style fills the View that wraps the copy button, so it has the button's size, and
 * pointerEvents 'none' lets presses through to the button beneath. In the link style, flex 1 gives
 * the link the width that the button leaves over, and numberOfLines cuts off what doesn't fit.
 */
const styles = StyleSheet.create({
  header: { gap: theme.spacing[2] },
  linkRow: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[2], paddingVertical: theme.spacing[6] },
  link: {
    flex: 1,
    justifyContent: 'center',
    minHeight: theme.spacing[12],
    paddingHorizontal: theme.spacing[4],
    borderRadius: theme.radius['3xLarge'],
    backgroundColor: DARK_KALE.ALMOST_TRANSPARENT,
  },
  check: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius['3xLarge'],
    backgroundColor: theme.colors.KALE,
    pointerEvents: 'none',
  },
  actions: { gap: theme.spacing[4] },
  actionRow: { flexDirection: 'row', gap: theme.spacing[6] },
  action: { alignItems: 'center', gap: theme.spacing[2], borderRadius: theme.radius.medium },
  pressed: { opacity: 0.75 },
  actionIcon: {
    width: ICON_GROUND,
    height: ICON_GROUND,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ICON_GROUND / 2,
    backgroundColor: DARK_KALE.ALMOST_TRANSPARENT,
  },
  hovered: { backgroundColor: DARK_KALE.LIGHTEST },
});
