import type { CodegenConfig } from '@graphql-codegen/cli';

const schema = 'schema/order-api.graphql';
const schemaTypes = 'src/order-api/schemaTypes.generated.ts';

/**
 * Makes the types and accessors for one set of documents, each beside its document. The API identifies an operation by
 * its name, and some names have several documents with different selections. Such documents need separate sets. All
 * sets after the first also list the files with the fragments that they use.
 */
function documentSet(documents: string[], fragments: string[] = []): CodegenConfig['generates'][string] {
  return {
    documents,
    externalDocuments: fragments,
    preset: 'near-operation-file',
    presetConfig: { baseTypesPath: '~@/order-api/schemaTypes.generated', extension: '.generated.ts' },
    plugins: ['typescript-operations', 'typescript-urql'],
  };
}

const addressesV2 = 'src/domain/addresses/saving/v2/*.graphql';

const config: CodegenConfig = {
  schema,
  config: {
    enumsAsConst: true,
    useTypeImports: true,
    skipTypename: false,
    nonOptionalTypename: false,
    withHooks: true,
    gqlImport: '@urql/core#gql',
  },
  generates: {
    [schemaTypes]: { plugins: ['typescript'] },
    'src/order-api/schemaTable.generated.ts': { plugins: ['./scripts/printSchemaTable.ts'] },
    'src/': documentSet(['src/**/*.graphql', `!${addressesV2}`]),
    'src/domain/addresses/': documentSet([addressesV2], ['src/order-api/documents/*.graphql']),
  },
};

export default config;
