import {
  defaultFieldResolver,
  type GraphQLError,
  type GraphQLFieldResolver,
  isEnumType,
  isListType,
  isNonNullType,
  isObjectType,
  isScalarType,
  Kind,
  type OperationDefinitionNode,
  responsePathAsArray,
} from 'graphql';

import { apiError } from '../order-api/apiError.ts';
import { schema } from '../order-api/schema.ts';
import type { RootFields } from '../order-api/types.ts';

/** Tells how the next answers to one operation fail, or which answer they give. */
export interface Rule {
  /** The operation's name on the wire, for instance "AddLineItemToCart". */
  operation: string;
  delayMs?: number;
  /** Holds the answers back until a test lets go. */
  until?: Promise<void>;
  /**
   * "network" drops the connection, "answer-lost" does so after the work is done, "server" answers 500, "error" and
   * "signed-out" answer a GraphQL error. With "time-out", a gateway answers 504, while the order API goes on working.
   * With "sent-twice", the app hears only the second answer, as when a browser repeats a request whose connection ended.
   */
  fail?: 'answer-lost' | 'network' | 'server' | 'time-out' | 'sent-twice' | 'error' | 'signed-out';
  /**
   * The path of a field that fails while the others hold good data: "cart.lineItems.0.product.asset". The field becomes
   * null, or the record around it when the schema requires a value.
   */
  failField?: string;
  /** The union member to answer with; missing fields are filled in. The operation itself doesn't run. */
  member?: { __typename: string } & Record<string, unknown>;
  /** How many requests the rule applies to; without it, to all. */
  times?: number;
}

const scalars: Record<string, unknown> = { String: 'Answered on request.', ID: '1', Int: 1, Float: 1, Boolean: true };

/** Fills in the fields that a rule's union member leaves out, so that a test writes only those that it needs. */
function fillMember(member: { __typename: string } & Record<string, unknown>): Record<string, unknown> {
  const type = schema.getType(member.__typename);
  if (!isObjectType(type)) throw new Error(`The order API has no object type "${member.__typename}".`);
  const filled: Record<string, unknown> = { ...member };
  for (const field of Object.values(type.getFields())) {
    if (field.name in filled || !isNonNullType(field.type)) continue;
    const { ofType } = field.type;
    if (isListType(ofType)) filled[field.name] = [];
    else if (isScalarType(ofType)) filled[field.name] = scalars[ofType.name];
    else if (isEnumType(ofType)) filled[field.name] = ofType.getValues()[0]?.value;
    else throw new Error(`Give "${field.name}" of ${member.__typename}: it can't be made up.`);
  }
  return filled;
}

const brokenOnRequest = () => apiError('INTERNAL_SERVER_ERROR', 'Something broke, on request.');

const failAt =
  (way: string): GraphQLFieldResolver<unknown, unknown> =>
  (source, args, context, info) => {
    if (responsePathAsArray(info.path).join('.') === way) throw brokenOnRequest();
    return defaultFieldResolver(source, args, context, info);
  };

export class DroppedConnection extends Error {}
export class GatewayTimeOut extends Error {}
export class ServerFailure extends Error {}

export interface RuleEffect {
  isAnswerLost?: true;
  isTimedOut?: true;
  isSentTwice?: true;
  error?: GraphQLError;
  fieldResolver?: GraphQLFieldResolver<unknown, unknown>;
  member?: (operation: OperationDefinitionNode, fields: RootFields) => RootFields;
}

export class Rules {
  /** Whether the order API answers as another one might: see `otherFields`. */
  answersOtherwise = false;
  #rules: Rule[] = [];

  get all(): readonly Rule[] {
    return this.#rules;
  }

  /** A new rule replaces the older one for the same operation. */
  add(rule: Rule): void {
    this.#rules = [...this.#rules.filter(({ operation }) => operation !== rule.operation), { ...rule }];
  }

  clear(): void {
    this.answersOtherwise = false;
    this.#rules = [];
  }

  /** Applies the operation's rule: waits, fails, or returns the answer to give. */
  async take(operation: string): Promise<RuleEffect | undefined> {
    const rule = this.#rules.find((each) => each.operation === operation);
    if (!rule) return undefined;
    if (rule.times !== undefined) {
      rule.times -= 1;
      if (rule.times <= 0) this.#rules = this.#rules.filter((each) => each !== rule);
    }
    await rule.until;
    if (rule.delayMs) await new Promise((resolve) => setTimeout(resolve, rule.delayMs));
    if (rule.fail === 'network') throw new DroppedConnection();
    if (rule.fail === 'server') throw new ServerFailure();
    if (rule.fail === 'error') return { error: brokenOnRequest() };
    if (rule.fail === 'signed-out') return { error: apiError('UNAUTHENTICATED', 'Please login to continue') };
    if (rule.fail === 'answer-lost') return { isAnswerLost: true };
    if (rule.fail === 'time-out') return { isTimedOut: true };
    if (rule.fail === 'sent-twice') return { isSentTwice: true };
    const { member, failField } = rule;
    if (failField) return { fieldResolver: failAt(failField) };
    if (!member) return undefined;
    return {
      member: (node, fields) => {
        const first = node.selectionSet.selections.find((selection) => selection.kind === Kind.FIELD);
        return first ? { ...fields, [first.name.value]: () => fillMember(member) } : fields;
      },
    };
  }
}
