import { FontScale } from '@/core/config/constants';
import { formatCurrency } from '@/core/money/currency';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { ROW_HEIGHT, RowLayout } from './RowLayout';

const title = {
  variant: 'subtext',
  fontWeight: 'medium',
  maxFontSizeMultiplier: FontScale.Point3,
} as const;

export const Header = ({ amountFieldWidth, currency }: { amountFieldWidth: number; currency: string }) => (
  <Box flexDirection="row" height={ROW_HEIGHT} backgroundColor="whiteDarkest" marginLeft="xl" marginRight="l">
    <RowLayout
      rightMinWidth={amountFieldWidth}
      left={<Text {...title}>Description</Text>}
      right={
        <Box variant="basicRow" columnGap="s">
          <Text {...title}>{formatCurrency(0, currency)[0]}</Text>
          <Text {...title}>Amount</Text>
        </Box>
      }
    />
  </Box>
);
