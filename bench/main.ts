// `npm run bench` runs every `*.bench.ts` here; `npm run bench -- start` only those whose name holds the word.
import { readdirSync } from 'node:fs'
import type { Benchmark } from './Benchmark'

async function main() {
  const [word = ''] = process.argv.slice(2)
  const files = readdirSync(__dirname).filter((file) => file.endsWith('.bench.ts') && file.includes(word))

  for (const file of files) {
    const { run }: { run: Benchmark } = require(`./${file}`)
    for (const { name, ratio, aim, detail } of await run()) {
      console.log(`${ratio < aim ? '✓' : '✗'} ${name}: ${ratio.toFixed(2)} (aim: under ${aim}; ${detail})`)
    }
  }
}

main()
