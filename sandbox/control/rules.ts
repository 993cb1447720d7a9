import { type GraphQLError, Kind, type OperationDefinitionNode } from 'graphql';

import { apiError } from '../order-api/apiError.ts';
import type { RootFields } from '../order-api/types.ts';
import { fillMember } from './fillMember.ts';

/** How the next answers to one operation go wrong, or go a chosen way. */
export interface Rule {
  /** The operation's name on the wire, for instance "AddLineItemToCart". */
  operation: string;
  delayMs?: number;
  /**
   * "network" drops the connection, "answer-lost" does so after the work is done, "server" answers 500, "error" and
   * "signed-out" answer a GraphQL error.
   */
  fail?: 'answer-lost' | 'network' | 'server' | 'error' | 'signed-out';
  /** The union member to answer with; what it leaves out is filled in. The operation itself does not run. */
  member?: { __typename: string } & Record<string, unknown>;
  /** How often it applies; for good when absent. */
  times?: number;
}

export class DroppedConnection extends Error {}
export class ServerFailure extends Error {}

export interface RuleEffect {
  isAnswerLost?: true;
  error?: GraphQLError;
  member?: (operation: OperationDefinitionNode, fields: RootFields) => RootFields;
}

export class Rules {
  #rules: Rule[] = [];

  get all(): readonly Rule[] {
    return this.#rules;
  }

  /** The newest rule of an operation replaces the one before. */
  add(rule: Rule): void {
    this.#rules = [...this.#rules.filter(({ operation }) => operation !== rule.operation), { ...rule }];
  }

  clear(): void {
    this.#rules = [];
  }

  /** Applies the operation's rule: waits, fails, or tells what to answer. */
  async take(operation: string): Promise<RuleEffect | undefined> {
    const rule = this.#rules.find((each) => each.operation === operation);
    if (!rule) return undefined;
    if (rule.times !== undefined) {
      rule.times -= 1;
      if (rule.times <= 0) this.#rules = this.#rules.filter((each) => each !== rule);
    }
    if (rule.delayMs) await new Promise((resolve) => setTimeout(resolve, rule.delayMs));
    if (rule.fail === 'network') throw new DroppedConnection();
    if (rule.fail === 'server') throw new ServerFailure();
    if (rule.fail === 'error') return { error: apiError('INTERNAL_SERVER_ERROR', 'Something broke, on request.') };
    if (rule.fail === 'signed-out') return { error: apiError('UNAUTHENTICATED', 'Please login to continue') };
    if (rule.fail === 'answer-lost') return { isAnswerLost: true };
    const { member } = rule;
    if (!member) return undefined;
    return {
      member: (node, fields) => {
        const first = node.selectionSet.selections.find((selection) => selection.kind === Kind.FIELD);
        return first ? { ...fields, [first.name.value]: () => fillMember(member) } : fields;
      },
    };
  }
}
