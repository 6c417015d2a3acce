/** Thrown by a route: answered with its status and the error body that the clients read. */
export class ApiFailure extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    message: string,
    readonly field: string | null = null,
  ) {
    super(message);
  }

  get body() {
    return { Errors: [{ Code: this.code, Field: this.field, Message: this.message }] };
  }
}

export function buildNotFound(what: string): ApiFailure {
  return new ApiFailure(404, 'NotFound', `${what} was not found.`);
}

/** The value that a body must hold as text; anything else is the caller's mistake. */
export function readText(value: unknown, field: string): string {
  if (typeof value === 'string' && value.trim() !== '') {
    return value.trim();
  }
  throw new ApiFailure(400, 'Validation', `${field} is required.`, field);
}
