import type { ReactNode } from 'react';
import { subtractAmounts } from '@/core/money/amounts';
import { formatCurrency } from '@/core/money/currency';
import { emitEvent } from '@/core/state/eventBus';
import { Button } from '@/design/buttons/Button';
import { useIsSideways } from '@/design/layout/useIsLowWindow';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { ColorName } from '@/design/theme/styleInputs';
import type { TextVariant } from '@/design/theme/variants';
import type { ListRecord } from '@/features/tools/listRecord';
import { ROW_HEIGHT, RowLayout } from '../rows/RowLayout';
import { FooterContainer } from './FooterContainer';

interface TotalProps {
  sheet: ListRecord | undefined;
  currency: string;
  amountFieldWidth: number;
}

interface MoneyProps {
  amount: number;
  currency: string;
  color: ColorName;
  variant?: TextVariant | undefined;
}

function Money({ amount, currency, color, variant }: MoneyProps) {
  const [symbol, number] = formatCurrency(amount, currency);
  return (
    <Box variant="basicRow" flex={1} columnGap="s">
      <Text variant={variant} color={color}>
        {symbol}
      </Text>
      <Text variant={variant} color={color} flex={1} textAlign="right" numberOfLines={1}>
        {number}
      </Text>
    </Box>
  );
}

const totalColor = (total: number): ColorName => (total ? 'softBlack' : 'placeholderTextColor');

function getBalanceTextColor(balance = 0): ColorName {
  if (balance === 0) return 'softBlack';
  return balance > 0 ? 'green' : 'red';
}

export function ExpenseTotal({ sheet, currency, amountFieldWidth }: TotalProps) {
  const total = sheet?.expenseTotal ?? 0;
  return (
    <FooterContainer>
      <Box flexDirection="row" minHeight={ROW_HEIGHT}>
        <RowLayout
          rightMinWidth={amountFieldWidth}
          left={<Text>Total Expense</Text>}
          right={<Money amount={total} currency={currency} color={totalColor(total)} />}
        />
      </Box>
    </FooterContainer>
  );
}

interface LineProps {
  title: string;
  amountFieldWidth: number;
  isBesideOthers: boolean;
  backgroundColor?: ColorName;
  borderBottomWidth?: number;
  children: ReactNode;
}

const Line = ({
  title,
  amountFieldWidth,
  isBesideOthers,
  backgroundColor,
  borderBottomWidth,
  children,
}: LineProps) => (
  <Box
    flexDirection="row"
    minHeight={ROW_HEIGHT}
    flex={isBesideOthers ? 1 : undefined}
    backgroundColor={backgroundColor}
  >
    <RowLayout
      rightMinWidth={amountFieldWidth}
      borderBottomWidth={borderBottomWidth}
      left={
        <Text variant="metadata-m" paddingVertical="xxs">
          {title}
        </Text>
      }
      right={children}
    />
  </Box>
);

/** What was spent, what there is to spend, and what is left of it. */
export function ExpenseTotalWithBudget({ sheet, currency, amountFieldWidth }: TotalProps) {
  const budget = sheet?.budgetTotal ?? 0;
  const total = sheet?.expenseTotal ?? 0;
  const balance = subtractAmounts(budget, total);
  const money = { currency, variant: 'metadata-m' } as const;
  const isBesideOthers = useIsSideways();
  const line = { amountFieldWidth, isBesideOthers };
  return (
    <FooterContainer>
      <Box flexDirection={isBesideOthers ? 'row' : 'column'}>
        <Line title="Income / Budget" {...line} borderBottomWidth={isBesideOthers ? 1 : 0}>
          <Button
            flex={1}
            alignSelf="stretch"
            alignItems={budget ? 'stretch' : 'center'}
            accessibilityLabel={budget ? `Budget ${formatCurrency(budget, currency).join('')}` : undefined}
            onPress={() => emitEvent('toggleBudgetInput', true)}
          >
            {budget ? (
              <Money amount={budget} color="softBlack" {...money} />
            ) : (
              <Text variant="metadata-m">ADD</Text>
            )}
          </Button>
        </Line>
        <Line title="Total Expense" {...line}>
          <Money amount={total} color={totalColor(total)} {...money} />
        </Line>
        <Line title="Balance" {...line} backgroundColor="whiteDarkest">
          <Money amount={balance} color={getBalanceTextColor(balance)} {...money} />
        </Line>
      </Box>
    </FooterContainer>
  );
}
