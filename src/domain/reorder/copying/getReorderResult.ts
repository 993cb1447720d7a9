import type { ReorderResponse, ReorderResult } from './ReorderResponse';

export function getReorderResult(response: ReorderResponse | null | undefined): ReorderResult | undefined {
  return response?.reorderOrder ?? response?.reorderLineItem ?? undefined;
}
