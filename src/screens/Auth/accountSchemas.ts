/*
 * Validation rules for the account forms, built from shared fields.
 */
import { object, string } from 'yup'

const email = string().label('Email').trim().required().email()
/**
 * Not trimmed, unlike the email, since spaces can belong to a password.
 */
const password = string().label('Password').required()

export const nameSchema = object({
  firstName: string().label('First name').trim().required(),
  lastName: string().label('Last name').trim().required(),
})

export const loginSchema = object({ email, password })

/**
 * `min` returns a new schema, so logging in keeps accepting shorter passwords.
 */
export const registrationSchema = nameSchema.shape({ email, password: password.min(6) })
