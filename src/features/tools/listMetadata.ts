/** What only some kinds of list have, in the form in which the server keeps it. */
export type ListMetadata = Readonly<Record<string, unknown>>;

const METADATA_FIELDS: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  ExpenseList: { show_budget: 'showBudget', budget_total: 'budgetTotal', currency: 'currency' },
  MealPlan: { start_date: 'startDate', end_date: 'endDate', reminder: 'reminder' },
};

/** For an edit of a part: the server replaces the metadata as a whole. */
export function getFormattedListMetadata(
  type: string | null | undefined,
  list: object,
): ListMetadata | undefined {
  const fields = METADATA_FIELDS[type ?? ''];
  if (!fields) return undefined;
  const values = list as Readonly<Record<string, unknown>>;
  const entries = Object.entries(fields).map(([name, field]) => [name, values[field]] as const);
  return Object.fromEntries(entries.filter(([, value]) => value !== null && value !== undefined));
}
