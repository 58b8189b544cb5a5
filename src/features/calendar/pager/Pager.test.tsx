import { act, render, screen } from '@testing-library/react';
import { use } from 'react';
import { Text } from 'react-native';
import { expect, it } from 'vitest';
import { Pager } from './Pager';

const Later = ({ text }: { text: Promise<string> }) => <Text>{use(text)}</Text>;

it('shows that it loads until the pages on either side are drawn, and rests then', async () => {
  const next = Promise.withResolvers<string>();
  await act(async () =>
    render(
      <Pager
        page={7}
        pageBuffer={1}
        onPageChange={() => {}}
        renderPage={(page) => (page === 7 ? <Text>In sight</Text> : <Later text={next.promise} />)}
      />,
    ),
  );
  expect(screen.getByText('In sight')).toBeTruthy();
  expect(screen.getByRole('progressbar')).toBeTruthy();
  await act(async () => next.resolve('Beside it'));
  expect(screen.getAllByText('Beside it')).toHaveLength(2);
  expect(screen.queryByRole('progressbar')).toBeNull();
});
