import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { Text } from './Text';

it('stays in the line of the text around it', () => {
  render(
    <Text>
      Ask <Text>Nora</Text>
    </Text>,
  );
  expect(screen.getByText('Nora').tagName).toBe('SPAN');
});
