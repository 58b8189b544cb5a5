import type { TypedDocumentNode as Doc, OperationVariables as Vars } from '@apollo/client';
import {
  type SkipToken,
  useLazyQuery,
  useMutation,
  type useQuery,
  useSubscription,
} from '@apollo/client/react';
import { type DefinitionNode, type DocumentNode, Kind, parse } from 'graphql';
import { useQueryInView } from '@/core/data/inView';

/** A document that is parsed when it is first read, followed by the fragments it uses. */
export const document = <D, V = Vars>(text: string, uses: () => DocumentNode[] = () => []) =>
  ({
    kind: Kind.DOCUMENT,
    get definitions(): readonly DefinitionNode[] {
      const own = parse(text, { noLocation: true }).definitions;
      const value = [...new Set([...own, ...uses().flatMap((fragment) => fragment.definitions)])];
      Object.defineProperty(this, 'definitions', { value, writable: true });
      return value;
    },
  }) as Doc<D, V>;

// No partial data: nothing here sets returnPartialData.
type States = 'empty' | 'streaming' | 'complete';
// Options may be left out when no variable is required.
type Args<V, O> = Record<string, never> extends V ? [options?: O | SkipToken] : [options: O | SkipToken];

export const query =
  <D, V extends Vars>(doc: Doc<D, V>) =>
  (...args: Args<V, useQuery.Options<D, V>>) =>
    useQueryInView(doc, ...(args as [useQuery.Options<D, V>])) as useQuery.Result<D, V, States>;
export const lazyQuery =
  <D, V extends Vars>(doc: Doc<D, V>) =>
  (options?: useLazyQuery.Options<D, V>) =>
    useLazyQuery(doc, options as never) as useLazyQuery.ResultTuple<D, V, States>;
export const mutation =
  <D, V extends Vars>(doc: Doc<D, V>) =>
  (options?: useMutation.Options<D, V>) =>
    useMutation(doc, options as never) as unknown as useMutation.ResultTuple<D, V>;
export const subscription =
  <D, V extends Vars>(doc: Doc<D, V>) =>
  (...args: Args<V, useSubscription.Options<D, V>>) =>
    useSubscription(doc, ...(args as [useSubscription.Options<D, V>])) as useSubscription.Result<D>;
