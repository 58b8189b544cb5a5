import { type RouteProp, useRoute } from '@react-navigation/native';
import { currencyLocales, formatCurrency } from '@/core/money/currency';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { emitEvent } from '@/core/state/eventBus';
import { saveLocalSettings, useReactiveSettings } from '@/core/state/settings';
import { BackHeader } from '@/design/headers/BackHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { SettingsSelectionItem } from './SettingsSelectionItem';

const header = <BackHeader title="Preferred currency" />;
const INTRODUCTIONS = {
  default: 'Select a default currency you would like displayed for all expense sheets.',
  list: 'Select the currency you would like to display for this expense sheet.',
};

/** The currency of one expense sheet, which takes the choice itself, or of all that have none of their own. */
export function PreferredCurrency() {
  useScreenHeader(header);
  const gutter = useSurfaceAwareGutters();
  const close = useCloseScreen();
  const { variant = 'default', currency } = useRoute<RouteProp<Routes, 'PreferredCurrency'>>().params ?? {};
  const preferred = useReactiveSettings('currency');
  const selected = variant === 'list' ? currency : preferred;

  const choose = (code: string) => {
    if (variant === 'list') emitEvent('setExpenseSheetCurrency', code);
    else {
      Analytics.track('default_currency', { currency: code });
      saveLocalSettings({ currency: code });
    }
    close();
  };

  return (
    <ScrollView role="radiogroup" showsVerticalScrollIndicator={false}>
      <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingHorizontal="none">
        <Text variant="display-s" fontWeight="medium" marginHorizontal={gutter} marginVertical="m">
          {INTRODUCTIONS[variant]}
        </Text>
        {[...currencyLocales.values()].map(({ currency: code, name }) => (
          <SettingsSelectionItem
            key={name}
            textIcon={formatCurrency(0, code)[0]}
            label={name}
            selected={code === selected}
            onPress={() => choose(code)}
          />
        ))}
      </SurfaceAwareContainer>
    </ScrollView>
  );
}
