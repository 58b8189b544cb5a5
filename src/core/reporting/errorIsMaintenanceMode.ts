interface Answer {
  statusCode?: unknown;
  networkError?: unknown;
}

/** Whether the server answered that it is being worked on. */
export function errorIsMaintenanceMode(error: unknown): boolean {
  const answer = error as Answer | null | undefined;
  return (
    answer?.statusCode === 503 || (answer?.networkError as Answer | null | undefined)?.statusCode === 503
  );
}
