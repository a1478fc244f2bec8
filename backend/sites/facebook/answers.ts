/** How Facebook begins an answer that no other site may read as a script. */
export const guardedText = (body: object) => `for (;;);${JSON.stringify(body).replaceAll('/', '\\/')}`

export const errorText = (errorDescription: string, more?: object) =>
  new Response(
    guardedText({ error: 1357004, errorSummary: 'Sorry, something went wrong', errorDescription, ...more }),
  )

export const CODES = {
  noPermission: 1357006,
  notFound: 1357010,
  disabled: 1357053,
  rateLimit: 3252001,
  other: 1675030,
}

/** A field that could not be resolved: null in the data, and an error beside it. */
export const failedField = (field: string, reason: string, code = CODES.other) => ({
  data: { [field]: null },
  errors: [{ message: `A server error field_exception occured. ${reason}`, code, path: [field] }],
})
