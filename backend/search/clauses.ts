/*
 * Turns a clause of a query into matches, one byte for each row of the snapshot. evaluate picks
 * the handler by the clause's kind, and bool calls evaluate for its parts, so clauses can nest.
 * Handlers validate what they are given, then look up rows in postings or columns that the
 * snapshot keeps. Clauses that look for words go through withAnyWord, which also adds to
 * `foundWords`, a map shared by the whole run.
 */
import { array, mixed, number, string } from 'yup'
import { isRecord } from '#/model/storedValues'
import { atLeast, type Matches, matchesOf, not } from './Matches'
import { known, onlyEntry, parameters, refusal, scalar } from './readRequest'
import { asNumber, type Postings, type Snapshot, type Value } from './Snapshot'
import { isWithinOneEdit, wordsOf } from './words'

/** One run of a query. */
export interface Evaluation {
  snapshot: Snapshot
  /** By field, the words that text clauses looked for and found: those to highlight. */
  foundWords: Map<string, Set<string>>
}

type Evaluate = (given: unknown, evaluation: Evaluation) => Matches

/**
 * withAllWords asks for all words in any case, so a request that leaves the operator out or names
 * another is refused instead of being answered differently.
 */
const allWordsNeeded = string().oneOf(['and']).required()

const BOOL = parameters({
  must: mixed(),
  must_not: mixed(),
  should: mixed(),
  minimum_should_match: number().integer().min(0),
})
const WORD_MATCH = parameters({
  query: string().defined(),
  operator: allWordsNeeded,
  fuzziness: number().oneOf([0, 1]),
  max_expansions: number(),
})
const MULTI_MATCH = parameters({
  query: string().defined(),
  operator: allWordsNeeded,
  fields: array(string().required()).required(),
  type: string().oneOf(['best_fields']),
  slop: number(),
})
const PREFIX = parameters({ value: string().defined() })
/**
 * Strict, so nothing is converted: terms are looked up as keys of a Map, where "5" and 5 differ.
 */
const TERMS = array(scalar).strict().required()
const EXISTS = parameters({ field: string().required() })
const RANGE = parameters({ gte: scalar.optional(), lte: scalar.optional() })

/** One more kind of clause is one more entry. */
const CLAUSES: Record<string, Evaluate> = {
  bool(given, evaluation) {
    const bool = BOOL.validateSync(given)
    // Takes a single clause, a list of them or none.
    const evaluateAll = (clauses: unknown = []) => [clauses].flat().map((part) => evaluate(part, evaluation))
    const { size } = evaluation.snapshot
    const must = evaluateAll(bool.must)
    const should = evaluateAll(bool.should)
    // Three `should` clauses alone need one match; beside a `must` they need none, unless the
    // request gives a minimum.
    const needed = bool.minimum_should_match ?? Number(must.length === 0 && should.length > 0)
    // The `should` clauses are folded into one condition, so two `must` and one `must_not` make
    // four and a row has to meet all four. An empty bool leaves one condition that needs nothing,
    // and matches every row.
    const conditions = [...must, ...evaluateAll(bool.must_not).map(not), atLeast(needed, size, should)]
    return atLeast(conditions.length, size, conditions)
  },

  match(given, evaluation) {
    const [field, wanted] = onlyEntry(given)
    // A bare value is compared whole, as in `term`; only the record form is split into words.
    if (!isRecord(wanted)) return withAnyTerm(field, [scalar.validateSync(wanted)], evaluation)
    const { query, fuzziness } = WORD_MATCH.validateSync(wanted)
    return withAllWords(field, query, evaluation, fuzziness === 1)
  },

  multi_match(given, evaluation) {
    const { query, fields } = MULTI_MATCH.validateSync(given)
    // One field has to hold all the words: "red" in one and "jacket" in another do not match "red
    // jacket".
    const byField = fields.map((field) => withAllWords(field, query, evaluation))
    return atLeast(1, evaluation.snapshot.size, byField)
  },

  prefix(given, evaluation) {
    const [field, wanted] = onlyEntry(given)
    const { value } = PREFIX.validateSync(wanted)
    const { snapshot } = evaluation
    const words = startingWith(value, `words ${field}`, snapshot.words(field), snapshot)
    // A code such as "JKT-0412" is several words, so the start of the whole text counts too.
    const texts = startingWith(value, `terms ${field}`, snapshot.terms(field), snapshot)
    const matches = [withAnyWord(field, words, evaluation), withAnyTerm(field, texts, evaluation)]
    return atLeast(1, snapshot.size, matches)
  },

  term(given, evaluation) {
    const [field, wanted] = onlyEntry(given)
    return withAnyTerm(field, [scalar.validateSync(wanted)], evaluation)
  },

  terms(given, evaluation) {
    const [field, wanted] = onlyEntry(given)
    return withAnyTerm(field, TERMS.validateSync(wanted), evaluation)
  },

  exists(given, { snapshot }) {
    return matchesOf(snapshot.size, [snapshot.rowsWith(EXISTS.validateSync(given).field)])
  },

  range(given, { snapshot }) {
    const [field, bounds] = onlyEntry(given)
    const { gte = -Infinity, lte = Infinity } = RANGE.validateSync(bounds)
    const [least, most] = [asNumber(gte), asNumber(lte)]
    if (Number.isNaN(least) || Number.isNaN(most)) throw refusal(`a bound of "${field}" is no date or number`)

    const matches = new Uint8Array(snapshot.size)
    snapshot.numbers(field).forEach((values, row) => {
      // A single value has to meet both bounds, so [5, 50] is outside 10 to 40. A text that is no
      // date became NaN, which fails both comparisons.
      for (const value of values) if (value >= least && value <= most) matches[row] = 1
    })
    return matches
  },
}

export function evaluate(clause: unknown, evaluation: Evaluation): Matches {
  const [kind, given] = onlyEntry(clause)
  return known(CLAUSES, kind, 'clause')(given, evaluation)
}

function withAnyTerm(field: string, terms: Value[], { snapshot }: Evaluation): Matches {
  const rows = terms.map((term) => snapshot.terms(field).get(term))
  return matchesOf(snapshot.size, rows)
}

function startingWith<Term>(
  start: string,
  name: string,
  postings: Postings<Term>,
  snapshot: Snapshot,
): Term[] {
  // The name tells a field's words from its whole texts, which would otherwise share one kept
  // list. `start` is compared as given, so it has to be in lower case.
  const terms = snapshot.keep(`lower case ${name}`, () =>
    [...postings.keys()].map((term) => ({ term, text: String(term).toLowerCase() })),
  )
  return terms.filter(({ text }) => text.startsWith(start)).map(({ term }) => term)
}

function wordsWithinOneEdit(word: string, field: string, snapshot: Snapshot): string[] {
  // One edit changes a length by one at most, so a word of 6 letters is compared only with those
  // of 5, 6 and 7.
  const byLength = snapshot.keep(`lengths ${field}`, () =>
    Map.groupBy(snapshot.words(field).keys(), ({ length }) => length),
  )
  return [-1, 0, 1].flatMap(
    (more) => byLength.get(word.length + more)?.filter((other) => isWithinOneEdit(word, other)) ?? [],
  )
}

function withAnyWord(field: string, words: string[], { snapshot, foundWords }: Evaluation): Matches {
  const postings = snapshot.words(field)
  // Adds to the field's set instead of replacing it, since several clauses may search the same
  // field.
  const found = foundWords.get(field) ?? new Set()
  for (const word of words) found.add(word)
  foundWords.set(field, found)
  const rows = words.map((word) => postings.get(word))
  return matchesOf(snapshot.size, rows)
}

/** A text without words matches nothing. */
function withAllWords(field: string, text: string, evaluation: Evaluation, isFuzzy = false): Matches {
  const { size } = evaluation.snapshot
  const byWord: Matches[] = []
  for (const word of wordsOf(text)) {
    const spellings = [word, ...(isFuzzy ? wordsWithinOneEdit(word, field, evaluation.snapshot) : [])]
    const matches = withAnyWord(field, spellings, evaluation)
    // One word without a match settles the result, and this all-zero array is already the answer.
    if (!matches.includes(1)) return matches
    byWord.push(matches)
  }
  // With no words, needing 0 of 0 parts would match every row; needing 1 matches none.
  return atLeast(Math.max(byWord.length, 1), size, byWord)
}
