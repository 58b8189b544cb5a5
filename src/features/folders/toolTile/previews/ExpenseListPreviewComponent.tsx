import { subtractAmounts } from '@/core/money/amounts';
import { formatCurrency } from '@/core/money/currency';
import { useReactiveSettings } from '@/core/state/settings';
import { Text } from '@/design/primitives/Text';
import type { ColorShades } from '@/design/theme/colorMaths';
import type { ExpenseListPreview } from '@/features/tools/toolRecord';
import { PreviewContainer } from './PreviewContainer';
import { PreviewRow } from './PreviewRow';

export function ExpenseListPreviewComponent({
  tool,
  shades,
}: {
  tool: ExpenseListPreview;
  shades: ColorShades;
}) {
  const preferredCurrency = useReactiveSettings('currency');
  const currency = tool.currency || preferredCurrency;
  const expenses = tool.expenseTotal ?? 0;
  const budget = tool.showBudget ? (tool.budgetTotal ?? 0) : 0;
  const balance = budget ? subtractAmounts(budget, expenses) : 0;
  const [symbol, expensesText] = formatCurrency(expenses, currency);
  const write = (amount: number) => formatCurrency(amount, currency)[1];
  const text = { variant: 'microtext', numberOfLines: 1, hexColor: shades[4] } as const;
  return (
    <PreviewContainer
      title={balance ? `Balance: ${symbol}${balance < 0 ? '-' : ''}${write(balance)}` : undefined}
      shades={shades}
    >
      {budget !== 0 && (
        <PreviewRow shades={shades} hasDivider>
          <Text {...text}>{`Budget: ${symbol}${write(budget)}`}</Text>
        </PreviewRow>
      )}
      <PreviewRow shades={shades}>
        <Text {...text}>{`Expenses: ${symbol}${expensesText}`}</Text>
      </PreviewRow>
    </PreviewContainer>
  );
}
