import {
  type DocumentNode,
  type ExecutionResult,
  execute,
  GraphQLError,
  getOperationAST,
  parse,
  validate,
} from 'graphql';

import { otherFields } from '../control/otherFields.ts';
import { DroppedConnection, GatewayTimeOut, Rules } from '../control/rules.ts';
import { answerSize, maxAnswerSize } from './answerSize.ts';
import { rootFields } from './rootFields.ts';
import { schema } from './schema.ts';
import type { ApiContext } from './types.ts';

/** More than any document of the app has, but few enough that a hostile document costs little time. */
const maxTokens = 4000;
const maxKnownDocuments = 500;
const knownDocuments = new Map<string, DocumentNode>();

export interface ApiRequest {
  query: string;
  operationName?: string;
  variables?: Record<string, unknown>;
}

/** Reads a request's body. For anything but a GraphQL request, it returns a sentence that says what is wrong. */
export function readApiRequest(body: unknown): ApiRequest | string {
  if (typeof body !== 'object' || body === null) return 'The body must be a JSON object.';
  const { query, operationName, variables } = body as Record<string, unknown>;
  if (typeof query !== 'string' || query === '') return '"query" must be the text of a GraphQL document.';
  if (operationName != null && typeof operationName !== 'string') return '"operationName" must be a text.';
  if (variables != null && (typeof variables !== 'object' || Array.isArray(variables))) {
    return '"variables" must be an object.';
  }
  return {
    query,
    operationName: operationName ?? undefined,
    variables: (variables as Record<string, unknown> | null) ?? undefined,
  };
}

function readDocument(text: string): DocumentNode | readonly GraphQLError[] {
  const known = knownDocuments.get(text);
  if (known) return known;
  let document: DocumentNode;
  try {
    document = parse(text, { maxTokens });
  } catch (error) {
    return [error instanceof GraphQLError ? error : new GraphQLError('The document cannot be read.')];
  }
  const errors = validate(schema, document);
  if (errors.length > 0) return errors;
  if (answerSize(document) > maxAnswerSize) return [new GraphQLError('This asks for too much at once.')];
  if (knownDocuments.size >= maxKnownDocuments) knownDocuments.clear();
  knownDocuments.set(text, document);
  return document;
}

export async function executeApiRequest(
  request: ApiRequest,
  context: ApiContext,
  rules: Rules,
): Promise<ExecutionResult> {
  const document = readDocument(request.query);
  if (!('kind' in document)) return { errors: document };
  const operation = getOperationAST(document, request.operationName);
  if (!operation) return { errors: [new GraphQLError('Name one operation of the document.')] };
  const rule = await rules.take(operation.name?.value ?? '');
  if (rule?.error) return { errors: [rule.error] };
  if (rule?.isTimedOut) {
    setTimeout(() => executeApiRequest(request, context, new Rules()), 5000);
    throw new GatewayTimeOut();
  }
  const fields = rules.answersOtherwise ? otherFields : rootFields;
  const result = await execute({
    schema,
    document,
    operationName: request.operationName,
    variableValues: request.variables,
    contextValue: context,
    rootValue: rule?.member ? rule.member(operation, fields) : fields,
    fieldResolver: rule?.fieldResolver,
  });
  if (rule?.isAnswerLost) throw new DroppedConnection();
  if (rule?.isSentTwice) return executeApiRequest(request, context, new Rules());
  return result;
}
