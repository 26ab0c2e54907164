interface Query<Data> {
  data: Data;
  error: unknown;
  isLoading: boolean;
  isFetching: boolean;
  refetch: () => unknown;
}

type DataOf<Queries> = {
  [Name in keyof Queries]: Queries[Name] extends Query<infer Data> ? NonNullable<Data> : never;
};

const hasData = ({ data }: Query<unknown>) => data != null && !(Array.isArray(data) && data.length === 0);

/**
 * Combines several queries for `LoadedContent`: `<LoadedContent {...combineQueries({ roles, maps })}>`. If one of them
 * returns an empty list, that counts as an error, because the content needs data from all of them.
 */
export function combineQueries<Queries extends Record<string, Query<unknown>>>(queries: Queries) {
  const missing = Object.values(queries).filter((query) => !hasData(query));
  const entries = Object.entries(queries).map(([name, { data }]) => [name, data]);
  return {
    data: missing.length === 0 ? (Object.fromEntries(entries) as DataOf<Queries>) : undefined,
    isLoading: missing.some(({ isLoading, isFetching }) => isLoading || isFetching),
    error: missing.find(({ error }) => error)?.error ?? missing.length > 0,
    onRetry: () => {
      for (const { refetch } of missing) refetch();
    },
  };
}
