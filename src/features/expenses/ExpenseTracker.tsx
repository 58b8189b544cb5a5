import { useReactiveVar } from '@apollo/client/react';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useForm } from 'react-hook-form';
import { DEFAULT_TOOL_TITLE } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { addListener } from '@/core/state/eventBus';
import { reactiveActiveExpenseRowId, reactiveListInputFocused } from '@/core/state/reactiveVariables';
import { Button } from '@/design/buttons/Button';
import { Form } from '@/design/forms/Form';
import { ToolHeader } from '@/design/headers/ToolHeader';
import { useGoBack } from '@/design/headers/useGoBack';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { NativePrompt, type NativePromptHandle } from '@/design/modals/NativePrompt';
import { Box } from '@/design/primitives/Box';
import { useCloseWhenGone } from '@/design/toasts/useCloseWhenGone';
import { useFollowTool } from '@/features/tools/useFollowTool';
import { ExpenseRows } from './ExpenseRows';
import { type ExpenseRow, leaveActiveRow, useEditExpenseSheet, useExpenseSheet } from './expenseSheet';
import { BudgetInput } from './footer/BudgetInput';
import { ExpenseTotal, ExpenseTotalWithBudget } from './footer/totals';
import { Header } from './rows/Header';
import { AMOUNT_FIELD_MIN_WIDTH } from './rows/RowLayout';
import { useDeleteExpenseRow } from './useDeleteExpenseRow';
import { useSheetOptions } from './useSheetOptions';

/** What something costs: rows of descriptions and amounts that always add up. */
export function ExpenseTracker() {
  const { listId, externalChatId } = useRoute<RouteProp<Routes, 'ExpenseTracker'>>().params;
  const sheet = useExpenseSheet(listId);
  const { data, currency } = sheet;
  useCloseWhenGone(sheet.error);
  useFollowTool(data);
  const form = useForm();
  const goBack = useGoBack();
  const editSheet = useEditExpenseSheet(data);
  const prompt = useRef<NativePromptHandle>(null);
  const [Options, showOptions, hideOptions] = useOptionsMenu();
  const [DeleteRowMenu, showDeleteRowMenu] = useOptionsMenu();
  const deletion = useDeleteExpenseRow();
  const name = data?.name ?? DEFAULT_TOOL_TITLE;
  const rename = () => {
    hideOptions();
    prompt.current?.show();
  };
  const options = useSheetOptions({ listId, externalChatId, sheet: data, currency, onRename: rename });

  useScreenHeader(
    <ToolHeader
      name={name}
      toolType="ExpenseList"
      onPressBack={() => {
        leaveActiveRow();
        goBack();
      }}
      onPressTitle={rename}
      onPressOptions={showOptions}
      onPressCloseKeyboard={leaveActiveRow}
    />,
  );

  const confirmDeletion = useEffectEvent((row: ExpenseRow) =>
    showDeleteRowMenu({ options: deletion.options(listId, row) }),
  );
  const setCurrency = useEffectEvent((code: string) => {
    if (!data?.name) return;
    editSheet({ currency: code });
    Analytics.track('set_expense_sheet_currency', { currency: code });
  });
  useEffect(() => {
    const stops = [
      addListener('showDeleteExpenseRowConfirmation', (row) => confirmDeletion(row)),
      addListener('setExpenseSheetCurrency', (code) => setCurrency(code)),
    ];
    return () => {
      for (const stop of stops) stop();
      reactiveListInputFocused(false);
      leaveActiveRow();
    };
  }, []);

  const total = { sheet: data, currency, amountFieldWidth: AMOUNT_FIELD_MIN_WIDTH };
  return (
    <Box flex={1} backgroundColor="white" paddingTop="xl">
      <Form form={form}>
        <OutsideTouchHandler>
          <Header amountFieldWidth={AMOUNT_FIELD_MIN_WIDTH} currency={currency} />
          <ExpenseRows listId={listId} sheet={sheet} />
        </OutsideTouchHandler>
        {data?.showBudget ? <ExpenseTotalWithBudget {...total} /> : <ExpenseTotal {...total} />}
        {data?.showBudget && <BudgetInput sheet={data} currency={currency} />}
      </Form>
      <NativePrompt
        ref={prompt}
        title="Rename Expense Sheet"
        showTextInput
        textInputValue={name}
        cancelButtonLabel="Cancel"
        acceptButtonLabel="Save"
        acceptButtonBold
        onAccept={(text) => text && editSheet({ name: text })}
      />
      <Options options={options} />
      <DeleteRowMenu type="confirm" subtitle={deletion.subtitle} />
    </Box>
  );
}

/** A tap beside the rows' own buttons lets go of the active row. */
function OutsideTouchHandler({ children }: { children: React.ReactNode }) {
  const isEnabled = useReactiveVar(reactiveActiveExpenseRowId) !== undefined;
  return (
    <Button
      isContainer
      tabIndex={-1}
      disableFeedback
      flex={1}
      alignItems="stretch"
      justifyContent="flex-start"
      onPress={isEnabled ? leaveActiveRow : undefined}
    >
      <Box flex={1}>{children}</Box>
    </Button>
  );
}
