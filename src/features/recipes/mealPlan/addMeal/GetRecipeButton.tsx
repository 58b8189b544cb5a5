import { Button, type ButtonProps } from '@/design/buttons/Button';
import { Box } from '@/design/primitives/Box';
import { type ComponentInput, renderPropsComponent } from '@/design/primitives/renderPropsComponent';

interface GetRecipeButtonProps extends Omit<ButtonProps, 'children'> {
  label: ComponentInput;
}

export const GetRecipeButton = ({ label, ...props }: GetRecipeButtonProps) => (
  <Button marginHorizontal="m" padding="m" borderRadius="widget" {...props}>
    <Box variant="basicRow" justifyContent="center">
      {renderPropsComponent(label)}
    </Box>
  </Button>
);
