import type { FC } from 'react';

/** The component with some inputs given for good. Make it once: each call makes another component. */
export function bindInputs<Inputs extends object, Others extends object>(
  Component: FC<Inputs>,
  bound: Partial<Inputs>,
  defaults?: Partial<Inputs>,
): FC<Others> {
  return (inputs) => <Component {...({ ...defaults, ...inputs, ...bound } as unknown as Inputs)} />;
}
