/** The server's addresses begin with a path and other options: only the filters are kept. */
export function normaliseQuery(query?: string | null): string {
  const start = query?.search(/f:|parentcategory/) ?? -1;
  return query && start >= 0 ? '&' + query.slice(start) : '';
}
