import { type ComponentType, isValidElement, type ReactElement } from 'react';

/** A piece of screen given to a component: ready made, or as a component to be created without inputs. */
export type ComponentInput = ReactElement | ComponentType | null | undefined;

export function renderPropsComponent(
  component: ComponentInput,
  fallback?: ComponentInput,
): ReactElement | null {
  const given = component ?? fallback;
  if (!given || isValidElement(given)) return given ?? null;
  const Given = given as ComponentType;
  return <Given />;
}
