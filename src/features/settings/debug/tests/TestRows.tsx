import { TouchableRow } from '@/design/buttons/TouchableRow';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';

interface TestRow {
  label: string;
  icon?: GlyphName;
  disabled?: boolean;
  onPress: () => void;
}

/** Things to try, each by a press. */
export function TestRows({ header, rows }: { header: string; rows: readonly TestRow[] }) {
  const { bottom } = usePlatformInsets();
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: bottom }}>
      <SurfaceAwareContainer>
        <Text fontWeight="bold" marginVertical="m">
          {header}
        </Text>
        {rows.map(({ label, icon = 'LightbulbOn', ...button }) => (
          <TouchableRow key={label} columnGap="s" paddingVertical="s" {...button}>
            <Icon name={icon} size={20} />
            <Text flex={1}>{label}</Text>
          </TouchableRow>
        ))}
      </SurfaceAwareContainer>
    </ScrollView>
  );
}
