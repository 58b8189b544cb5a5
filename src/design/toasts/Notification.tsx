import { type ReactElement, useEffect, useEffectEvent, useState } from 'react';
import type { TextProps as PlatformTextProps } from 'react-native';
import { isReachedByTab } from '@/platform/focus/isReachedByTab';
import { Button } from '../buttons/Button';
import { type GlyphName, Icon } from '../icons/Icon';
import { Box } from '../primitives/Box';
import { type ComponentInput, renderPropsComponent } from '../primitives/renderPropsComponent';
import { Text } from '../primitives/Text';
import type { ColorName } from '../theme/styleInputs';

const DISMISS_DELAY_MS = 3000;

export interface NotificationInput {
  icon?: GlyphName | undefined;
  iconColor?: ColorName | undefined;
  iconSize?: number | undefined;
  title?: string | undefined;
  /** Shown in place of the title. */
  TitleComponent?: ComponentInput;
  description?: string | ReactElement | undefined;
  /** For the description only. */
  numberOfLines?: number | undefined;
  ellipsizeMode?: PlatformTextProps['ellipsizeMode'];
  textColor?: ColorName | undefined;
  backgroundColor?: ColorName | undefined;
  /** 0 keeps the notice until it is closed. */
  dismissDelayMs?: number | undefined;
  shouldPersist?: boolean | undefined;
  /** Tells how something is, until whoever shows it takes it back: clearing all others leaves it. */
  isOngoing?: boolean | undefined;
  allowManualDismiss?: boolean | undefined;
  reaction?: (() => void) | undefined;
  reactionButtonLabel?: string | undefined;
  /** Beneath the first. */
  otherReaction?: (() => void) | undefined;
  otherReactionButtonLabel?: string | undefined;
  onPress?: (() => void) | undefined;
}

export interface NotificationProps extends NotificationInput {
  id: string;
  onDismiss: (id: string) => void;
  /** The reaction has been chosen. */
  onReact: (id: string) => void;
}

export function Notification(props: NotificationProps) {
  const { id, dismissDelayMs = DISMISS_DELAY_MS, shouldPersist = false, allowManualDismiss = true } = props;
  const { icon, iconColor, iconSize = 24, textColor, backgroundColor = 'primary' } = props;
  const { reaction, reactionButtonLabel, otherReaction, otherReactionButtonLabel } = props;
  const { onPress, onDismiss, onReact } = props;
  const reactions = [
    [reactionButtonLabel, reaction],
    [otherReactionButtonLabel, otherReaction],
  ] as const;

  const [isHeld, setIsHeld] = useState(false);
  const dismiss = useEffectEvent(() => onDismiss(id));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another notice begins a new delay
  useEffect(() => {
    if (!dismissDelayMs || shouldPersist || isHeld) return;
    const timer = setTimeout(() => dismiss(), dismissDelayMs);
    return () => clearTimeout(timer);
  }, [id, dismissDelayMs, shouldPersist, isHeld]);

  return (
    <Button isContainer disableFeedback={!onPress} onPress={onPress} borderRadius="blockButton">
      <Box
        variant="basicRow"
        alignSelf="stretch"
        padding="s"
        borderRadius="blockButton"
        backgroundColor={backgroundColor}
        accessibilityLiveRegion="polite"
        role="status"
        // Nobody loses a button that they are about to press.
        onFocus={() => setIsHeld(isReachedByTab())}
        onBlur={() => setIsHeld(false)}
        onPointerEnter={() => setIsHeld(true)}
        onPointerLeave={() => setIsHeld(false)}
      >
        {icon ? <Icon name={icon} size={iconSize} color={iconColor} /> : null}
        <Box flex={1} marginHorizontal="s" justifyContent="center" alignItems="flex-start">
          <Texts {...props} />
        </Box>
        <Box>
          {reactions.map(
            ([label, react]) =>
              react && (
                <Button
                  key={label}
                  variant="unstyled"
                  paddingVertical="xs"
                  paddingHorizontal="m"
                  onPress={() => {
                    onReact(id);
                    react();
                  }}
                >
                  <Text variant="button-s" fontWeight="medium" color={textColor}>
                    {label}
                  </Text>
                </Button>
              ),
          )}
        </Box>
        {allowManualDismiss || shouldPersist ? (
          <Button variant="unstyled" padding="xxs" accessibilityLabel="Close" onPress={() => onDismiss(id)}>
            <Icon name="XClose" size={24} color={textColor} />
          </Button>
        ) : null}
      </Box>
    </Button>
  );
}

function Texts({
  title,
  TitleComponent,
  description,
  numberOfLines,
  ellipsizeMode,
  textColor,
  onPress,
}: NotificationInput) {
  const texts = (
    <>
      {TitleComponent ? renderPropsComponent(TitleComponent) : null}
      {title && !TitleComponent ? (
        <Text variant="metadata-m" fontWeight="medium" color={textColor}>
          {title}
        </Text>
      ) : null}
      {description ? (
        <Text color={textColor} numberOfLines={numberOfLines} ellipsizeMode={ellipsizeMode}>
          {description}
        </Text>
      ) : null}
    </>
  );
  // The notice around it holds buttons, so keys and screen readers press this part of it.
  return onPress ? (
    <Button variant="unstyled" disableFeedback onPress={onPress}>
      <Box>{texts}</Box>
    </Button>
  ) : (
    texts
  );
}
