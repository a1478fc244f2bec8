/**
 * For an effect that asks for something: hands the outcome on, unless the returned clean-up has run first.
 * So a slow answer never overtakes a newer one, and none arrives after its screen has gone.
 */
export function unlessStale<Answer>(
  request: Promise<Answer>,
  onAnswer: (answer: Answer) => void,
  onFailure: (failure: unknown) => void,
): () => void {
  let isCurrent = true
  request.then(
    (answer) => isCurrent && onAnswer(answer),
    (failure) => isCurrent && onFailure(failure),
  )
  return () => {
    isCurrent = false
  }
}
