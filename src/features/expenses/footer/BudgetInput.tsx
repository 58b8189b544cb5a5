import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { formatCurrency, plainAmount, readAmount } from '@/core/money/currency';
import { Analytics } from '@/core/reporting/analytics';
import { addListener } from '@/core/state/eventBus';
import { Button } from '@/design/buttons/Button';
import { TextField } from '@/design/forms/TextField';
import { useHandleEscapeKey } from '@/design/modals/useHandleEscapeKey';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { ListRecord } from '@/features/tools/listRecord';
import { KeyboardAvoidingView } from '@/platform/keyboard/KeyboardScroll';
import { useEditExpenseSheet } from '../expenseSheet';
import { ShadowContainer } from './FooterContainer';

interface BudgetInputProps {
  sheet: ListRecord | undefined;
  currency: string;
}

/** Asks what there is to spend, once "toggleBudgetInput" wants it. */
export function BudgetInput({ sheet, currency }: BudgetInputProps) {
  const editSheet = useEditExpenseSheet(sheet);
  const [isShown, setIsShown] = useState(false);
  const [typed, setTyped] = useState<{ text: string; currency: string; former: number }>();
  const former = sheet?.budgetTotal ?? 0;
  const toggle = useEffectEvent((isWanted: boolean) => {
    // Only what wasn't saved is still there to be saved.
    if (typed?.former !== former) setTyped(undefined);
    setIsShown(isWanted);
  });
  useEffect(() => addListener('toggleBudgetInput', (isWanted) => toggle(isWanted)), []);
  const cancel = () => {
    setTyped(undefined);
    setIsShown(false);
  };
  useHandleEscapeKey(cancel, isShown);
  if (!isShown) return null;

  // Another currency may read the same text as another amount.
  const known = typed ? readAmount(typed.text, typed.currency) : former;
  const text = typed?.currency === currency ? typed.text : plainAmount(known, currency);
  const save = () => {
    const budget = readAmount(text, currency);
    Analytics.track('add_budget', budget);
    editSheet({ budget_total: budget });
    setIsShown(false);
  };
  return (
    <KeyboardAvoidingView style={[StyleSheet.absoluteFill, { justifyContent: 'flex-end' }]}>
      <ShadowContainer>
        <Box backgroundColor="white" padding="l">
          <Text variant="metadata-m" fontWeight="medium">
            Add Income / Budget
          </Text>
          <Box
            variant="basicRow"
            padding="m"
            marginVertical="m"
            borderRadius="searchBar"
            borderWidth={1}
            borderColor="neutralGrey"
          >
            <TextField
              name="budget"
              aria-label="Income / Budget"
              type="decimal"
              autoFocus
              selectTextOnFocus
              fullWidth
              withoutFormatting
              paddingVertical="none"
              clearButtonMode="never"
              textAlign="right"
              setValueOnChangeText={false}
              value={text}
              onChangeText={(text) => setTyped({ text, currency, former })}
              onSubmitEditing={save}
              LeftAlignedComponent={
                <Text variant="subtext" fontWeight="medium">
                  {formatCurrency(0, currency)[0]}
                </Text>
              }
            />
          </Box>
          <Box variant="basicRow" justifyContent="flex-end" columnGap="xs">
            <Button paddingVertical="m" paddingHorizontal="xl" onPress={cancel}>
              Cancel
            </Button>
            <Button
              paddingVertical="m"
              paddingHorizontal="xl"
              borderRadius="searchBar"
              backgroundColor="softBlack"
              color="white"
              onPress={save}
            >
              Done
            </Button>
          </Box>
        </Box>
      </ShadowContainer>
    </KeyboardAvoidingView>
  );
}
