interface AnsweredAction {
  data?: unknown;
  error?: unknown;
}

/** Opens the error modal when the action brought something that it can show. */
export function showDefaultApiErrorFrom<Action extends AnsweredAction>(
  modal: { open(action: Action): void } | null | undefined,
  action: Action | null | undefined,
): void {
  if (modal && action && (action.data || action.error)) {
    modal.open(action);
  }
}
