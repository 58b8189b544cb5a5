// The members of each union and interface of the schema. The start needs them, but none of the documents.
import { type GraphQLSchema, isAbstractType } from 'graphql';

export const plugin = (schema: GraphQLSchema) => {
  const unions = Object.values(schema.getTypeMap()).filter(isAbstractType);
  const members = unions.map((type) => [type.name, schema.getPossibleTypes(type).map(({ name }) => name)]);
  return `export const possibleTypes = ${JSON.stringify(Object.fromEntries(members))};`;
};
