import { useState } from 'react';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { OptionsPopover } from '@/design/menus/OptionsPopover';
import { OptionToggleItem } from '@/design/menus/OptionToggleItem';
import { formatDestructiveActionCopy } from '@/design/menus/optionsMenuTexts';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { useErrorSheet } from '@/design/menus/useErrorSheet';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { AppFrame } from '../AppFrame';

const { subtitle, confirmText, escapeText } = formatDestructiveActionCopy('delete this recipe');

function MoreButton({ onPress }: { onPress: () => void }) {
  return (
    <Button variant="iconOnly" accessibilityLabel="More" onPress={onPress}>
      <Icon name="FadersSimple" />
    </Button>
  );
}

function Menus() {
  const [done, setDone] = useState('');
  const [sort, setSort] = useState('Name');
  const log = (text: string) => () => setDone((old) => `${old} ${text}`);
  const [Options, showOptions, hideOptions] = useOptionsMenu();
  const [Confirmation, showConfirmation] = useOptionsMenu('modal');
  const [ErrorSheet, showError] = useErrorSheet({
    variant: 'modal',
    message: "We've encountered an issue trying to import this recipe.",
    onPressTryAgain: log(`try${done.length}`),
  });
  const [confirm] = useConfirmAction();
  return (
    <>
      <Box padding="xl" gap="s">
        <Box variant="basicRow" justifyContent="space-between">
          <Text>{`Done:${done}`}</Text>
          <OptionsPopover
            ActivationButton={MoreButton}
            separatorIndices={[1]}
            options={[
              { label: 'Rename family', iconName: 'Pencil', onPress: log('renamed') },
              { label: 'Stays open', hidePopoverOnPress: false, onPress: log('stayed') },
              {
                CustomComponent: (
                  <Box paddingVertical="xs">
                    {['Name', 'Date'].map((label) => (
                      <OptionToggleItem
                        key={label}
                        label={label}
                        selected={label === sort}
                        onPress={() => setSort(label)}
                      />
                    ))}
                  </Box>
                ),
              },
              { label: 'Leave family', destructive: true, onPress: log('left') },
            ]}
          />
        </Box>
        <ActionButton variant="primaryAction" label="Options" onPress={() => showOptions()} />
        <ActionButton variant="primaryAction" label="Error" onPress={showError} />
        <ActionButton
          variant="primaryAction"
          label="Choose"
          onPress={() =>
            confirm(
              { options: ['Archive', 'Delete note'], title: 'Are you sure?', destructiveButtonIndex: 1 },
              [log('archived'), log('deleted')],
            )
          }
        />
        <ActionButton
          variant="secondaryAction"
          label="Hide"
          onPress={() => hideOptions().then(log('hidden'))}
        />
      </Box>
      <Options
        options={[
          { title: 'Bookmark this item', icon: 'StarOutline', onPress: log('starred') },
          { title: 'Check all items', icon: 'CheckCircle', count: 3, onPress: log('checked') },
          { title: 'Move to another folder', icon: 'FolderArrowUp', disabled: true, onPress: log('moved') },
          { title: 'Delete recipe', icon: 'Trash', color: 'red', onPress: () => showConfirmation() },
        ]}
      />
      <Confirmation
        type="confirm"
        subtitle={subtitle}
        options={[{ title: confirmText, color: 'red', onPress: log('deleted') }, { title: escapeText }]}
      />
      <ErrorSheet />
    </>
  );
}

export default function MenusPage() {
  return (
    <AppFrame>
      <Menus />
    </AppFrame>
  );
}
