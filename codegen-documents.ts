// A document for each operation and fragment, useXQuery, useXLazyQuery, useXMutation, useXSubscription for the
// operations, and a record of constants for each enumeration of the schema.
import { pascalCase } from 'change-case-all';
import {
  type DocumentNode,
  type GraphQLSchema,
  isEnumType,
  Kind,
  print,
  stripIgnoredCharacters,
  visit,
} from 'graphql';

const hooks = { query: ['query', 'lazyQuery'], mutation: ['mutation'], subscription: ['subscription'] };

export const plugin = (schema: GraphQLSchema, files: { document?: DocumentNode }[]) => {
  const lines: string[] = [];
  for (const type of Object.values(schema.getTypeMap())) {
    if (!isEnumType(type) || type.name.startsWith('__')) continue;
    const values = type.getValues().map(({ name }) => `${name}: '${name}'`);
    lines.push(`export const ${type.name} = { ${values.join(', ')} } as const;`);
  }
  for (const node of files.flatMap((file) => file.document?.definitions ?? [])) {
    if (node.kind !== Kind.FRAGMENT_DEFINITION && node.kind !== Kind.OPERATION_DEFINITION) continue;
    const name = pascalCase(node.name?.value ?? '');
    const uses = new Set<string>();
    visit(node, { FragmentSpread: (spread) => void uses.add(`${pascalCase(spread.name.value)}FragmentDoc`) });
    const text = `${JSON.stringify(stripIgnoredCharacters(print(node)))}, () => [${[...uses].join(', ')}]`;
    if (node.kind === Kind.FRAGMENT_DEFINITION) {
      lines.push(`export const ${name}FragmentDoc = typed.document<${name}Fragment>(${text});`);
      continue;
    }
    const type = name + pascalCase(node.operation);
    lines.push(`export const ${name}Document = typed.document<${type}, ${type}Variables>(${text});`);
    for (const hook of hooks[node.operation])
      lines.push(`export const use${name}${pascalCase(hook)} = typed.${hook}(${name}Document);`);
  }
  return { prepend: [`import * as typed from './typed';`], content: lines.join('\n') };
};
