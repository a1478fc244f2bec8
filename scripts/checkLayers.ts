/*
 * Runs dependency-cruiser over src and backend, adds the source files it left out, and prints the
 * faults or one line of success. The exit code is 1 as soon as there is one fault.
 */
import { spawnSync } from 'node:child_process'
import { globSync } from 'node:fs'
import path from 'node:path'
import type { ICruiseResult } from 'dependency-cruiser'

const { stdout, stderr } = spawnSync('depcruise src backend --output-type json', {
  shell: true,
  encoding: 'utf8',
  maxBuffer: Number.POSITIVE_INFINITY,
})
// The exit status is not consulted: only an empty stdout counts as a failed run.
if (!stdout) throw new Error(stderr)
const { modules, summary }: ICruiseResult = JSON.parse(stdout)

// The cruiser passes over what it cannot parse and still reports success.
const seen = new Set(modules.map(({ source }) => path.normalize(source)))
const unseen = globSync('{src,backend}/**/*.{ts,tsx}').filter((file) => !seen.has(file))

/**
 * A violation with a cycle or a via lists the names along it; one with neither gives just its
 * target.
 */
const faults = [
  ...unseen.map((file) => `not looked at: ${file}`),
  ...summary.violations.map(({ rule, from, to, cycle, via }) =>
    [`${rule.name}: ${from}`, ...((cycle ?? via)?.map(({ name }) => name) ?? [to])].join(' → '),
  ),
]
console.log(faults.join('\n') || `The layers hold in ${modules.length} modules.`)
process.exitCode = faults.length > 0 ? 1 : 0
