/** Runs a listener. Its failure is reported, and doesn't keep what follows from running. */
export function safely<Result>(listener: () => Result): Result | undefined {
  try {
    return listener()
  } catch (error) {
    reportError(error)
  }
}
