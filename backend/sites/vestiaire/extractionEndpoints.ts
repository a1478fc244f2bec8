/*
 * Turns the HTML of a draft's submit page into photo conditions and category fields. The markup
 * comes from accountPages.ts: each `.photo` gives a condition, and each element with a `name` goes
 * through `readField`.
 */
import { type HTMLElement, parse } from 'node-html-parser'
import { object, string } from 'yup'
import { type CategorySpecific, NA_SCALE } from '#/model/taxonomy/categorySpecifics'
import { byId } from '../../catalogue/MarketplaceFields'
import type { EndpointGroup } from '../../webApi/WebApi'

const extraction = object({ html: string().required() })

/** Reads the photos and the fields that a draft asks for from its submit page. */
export const extractionEndpoints: EndpointGroup = (api) => {
  api.post('/api/marketplaces/vestiaire/extract-data', async (c) => {
    const { html } = await extraction.validate(await c.req.json())
    // A different page, such as the log-in, lacks this form and gets a 422.
    const form = parse(html).querySelector('form#deposit')
    if (!form) return c.json({ message: 'This is not the submit page of a draft.' }, 422)
    return c.json({
      photoInfo: form.querySelectorAll('.photo').map(({ text }) => ({ condition: text })),
      categorySpecifics: byId(form.querySelectorAll('[name]').map(readField)),
    })
  })
}

/**
 * `order` is the option's place within its parent, counted from 0.
 */
const readOptions = (parent: HTMLElement) =>
  byId(
    parent
      .querySelectorAll('option')
      .map(({ attributes, text }, order) => ({ id: attributes.value ?? '', display: text, order })),
  )

function readField(control: HTMLElement): CategorySpecific {
  // Each group of options becomes a scale with its own options only.
  const scales = control.querySelectorAll('optgroup').map((group) => ({
    id: group.attributes['data-id'] ?? '',
    display: group.attributes.label ?? '',
    options: readOptions(group),
  }))
  // A required field gives `minValues` 1 and any other 0, as `Number` turns true into 1;
  // `data-limit="3"` gives `maxValues` 3. The parser writes tag names in capitals. Without groups,
  // all options go under the one `NA_SCALE`, and for a plain input that scale stays empty.
  return {
    id: control.attributes.name ?? '',
    display: control.previousElementSibling?.text ?? '',
    rules: {
      minValues: Number(control.hasAttribute('required')),
      maxValues: Number(control.attributes['data-limit']),
      selectionMode: control.tagName === 'SELECT' ? 'SelectionOnly' : 'FreeText',
    },
    scales: byId(scales.length > 0 ? scales : [{ ...NA_SCALE, options: readOptions(control) }]),
  }
}
