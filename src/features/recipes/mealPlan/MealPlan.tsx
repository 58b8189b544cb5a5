import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { DEFAULT_TOOL_TITLE } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { addListener } from '@/core/state/eventBus';
import { ToolHeader } from '@/design/headers/ToolHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import type { NativePromptHandle } from '@/design/modals/NativePrompt';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { useCloseWhenGone } from '@/design/toasts/useCloseWhenGone';
import { RenameToolPrompt } from '@/features/tools/RenameToolPrompt';
import { useFollowTool } from '@/features/tools/useFollowTool';
import type { MealPlanItemDataFragment } from '@/graphql/operations.generated';
import { MealPlanList } from './list/MealPlanList';
import { useMealPlanList } from './list/useMealPlanList';
import { MealPlanSelectionHeader } from './MealPlanSelectionHeader';
import { SelectionBanner } from './SelectionBanner';
import { useMealPlanOptionsMenu } from './useMealPlanOptionsMenu';

export function MealPlan() {
  const { navigate } = useNavigation();
  const { listId, externalChatId = '' } = useRoute<RouteProp<Routes, 'MealPlan'>>().params;
  const days = useMealPlanList(listId);
  const { plan, error } = days;
  useCloseWhenGone(error);
  useFollowTool(plan);
  /** The meals whose ingredients are wanted, with their days; nothing while none are asked for. */
  const [selected, setSelected] = useState<ReadonlyMap<string, string>>();
  useEffect(() => addListener('toggleMealPlanSelectionMode', () => setSelected(undefined)), []);
  const selectedIds = selected && [...selected.keys()].filter((id) => !days.isGone(id, selected.get(id)));
  const toggle = ({ id, startDate }: MealPlanItemDataFragment) =>
    setSelected((now) => {
      const next = new Map(now);
      if (!next.delete(id)) next.set(id, startDate ?? '');
      return next;
    });

  const renamePrompt = useRef<NativePromptHandle>(null);
  const rename = () => renamePrompt.current?.show();
  const [Options, showOptions] = useOptionsMenu();
  const options = useMealPlanOptionsMenu({
    listId,
    externalChatId,
    favorite: plan?.favorite ?? false,
    showRenamePrompt: rename,
    onPressShop: () => setSelected(new Map()),
  });
  useScreenHeader(
    selectedIds ? (
      <MealPlanSelectionHeader
        showAddToList={selectedIds.length > 0}
        onPressCancel={() => setSelected(undefined)}
        onPressAddToList={() =>
          navigate('AddToShoppingList', { listId, externalChatId, mealPlanItemIds: selectedIds })
        }
      />
    ) : (
      <ToolHeader
        name={plan && (plan.name || DEFAULT_TOOL_TITLE)}
        toolType="MealPlan"
        onPressTitle={rename}
        onPressOptions={plan && showOptions}
      />
    ),
  );

  if (!plan) return <ActivityIndicator size="large" backgroundColor="white" />;
  return (
    <Box flex={1} backgroundColor="white">
      {selectedIds && <SelectionBanner numSelected={selectedIds.length} />}
      <MealPlanList
        days={days}
        selectionModeEnabled={selectedIds !== undefined}
        selectedMealPlanItemIds={selectedIds ?? []}
        onSelect={toggle}
      />
      <Options options={options} />
      <RenameToolPrompt
        ref={renamePrompt}
        title="Rename Meal Plan"
        listId={listId}
        listType="MealPlan"
        name={plan.name}
        reminderUserIds={plan.reminderUsers?.map(({ id }) => id)}
      />
    </Box>
  );
}
