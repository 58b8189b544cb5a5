import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { wait } from '@/core/timing/wait';
import { useErrorSheet } from '@/design/menus/useErrorSheet';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import { IMPORT_ERROR } from './fetchViaProxy';
import { importRecipeFromUrl } from './importRecipe';
import type { ImportedRecipe } from './schemaOrgRecipe';
import { useConfirmImport } from './useConfirmImport';
import { useConfirmImportToRecipeCollection } from './useConfirmImportToRecipeCollection';

const SHORTEST_MS = 500;

/** Reads the recipe of a page and opens the form with it, for the right recipe box. */
export function useImportRecipe() {
  const navigation = useNavigation();
  const { externalChatId, listId } = useRoute<RouteProp<Routes, 'Import'>>().params;
  const { discussion } = useDiscussionByExternalChatId({ externalChatId });
  const [progressSheet, openProgress, closeProgress] = useConfirmImport();
  const isBusy = useRef(false);
  const imported = useRef<{ address: string; recipe?: ImportedRecipe }>({ address: '' });

  const openForm = (boxId: string) => {
    const params = { externalChatId, listId: boxId, importedRecipe: imported.current.recipe };
    navigation.navigate('Form', { screen: 'AddRecipe', params });
  };
  const [BoxMenu, chooseBox] = useConfirmImportToRecipeCollection(discussion?.id, openForm);

  const findBox = async () => {
    const context = reactiveRecipeFlowContext();
    if (context.variant === 'viewFromRecipe') return { listId, isNew: false };
    const box = await chooseBox();
    if (box?.isNew) reactiveRecipeFlowContext({ ...context, createdNewRecipeCollection: true });
    return box;
  };
  const run = async (address: string) => {
    const recipe = await importRecipeFromUrl(address);
    if (!recipe) throw new Error(`There is no recipe at ${address}`);
    imported.current = { address, recipe };
    await wait(SHORTEST_MS);
    await closeProgress();
    // Who has gone on meanwhile isn't called back.
    if (!navigation.isFocused()) return;
    const box = await findBox();
    if (box) openForm(box.listId);
  };
  const importRecipe = async (address: string): Promise<void> => {
    if (isBusy.current) return;
    isBusy.current = true;
    imported.current = { address };
    openProgress();
    try {
      await run(address);
    } catch (error) {
      console.warn(error);
      await closeProgress();
      showError();
    }
    isBusy.current = false;
  };
  const [ErrorSheet, showError] = useErrorSheet({
    variant: 'modal',
    message: `${IMPORT_ERROR}.`,
    onPressTryAgain: () => importRecipe(imported.current.address),
  });

  const sheets = (
    <>
      {progressSheet}
      <ErrorSheet />
      <BoxMenu />
    </>
  );
  return { importRecipe, sheets };
}
