/*
 * Creates an account from a name, an email and a password. It follows the same path as Login:
 * react-hook-form holds the fields, registrationSchema checks them, and `register` receives them
 * with the stored country. AuthForm shows the wait and any error.
 */
import { yupResolver } from '@hookform/resolvers/yup'
import { useForm } from 'react-hook-form'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { FormInput } from '#/components/inputs/FormInput'
import { LinkButton } from '#/components/inputs/LinkButton'
import { PasswordInput } from '#/components/inputs/PasswordInput'
import { openLink } from '#/components/messages/openLink'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { getUserLinks } from '#/core/i18n/getUserLinks'
import { useUserSelectors } from '#/core/session/userContexts'
import { useUserAPI } from '#/core/session/useUserAPI'
import { useCountryStore } from '#/core/storage/useCountryStore'
import { AuthForm } from './AuthForm'
import { registrationSchema } from './accountSchemas'
import { emailInputProps } from './emailInputProps'

export function Register() {
  const { navigate } = useAppNavigation()
  const { register } = useUserAPI()
  const busy = useUserSelectors().isLoading()
  // Used twice: it is sent with the registration, and it decides which privacy policy the link
  // opens.
  const [countryCode] = useCountryStore()
  // The default keys match the `name` of each input and the fields of registrationSchema. A new
  // field has to be added in all three places.
  const { control, handleSubmit, setFocus } = useForm({
    resolver: yupResolver(registrationSchema),
    defaultValues: { firstName: '', lastName: '', email: '', password: '' },
  })
  // A password of five characters stops at the schema and never reaches `register`. While a
  // request runs, `busy` also blocks the keyboard's "done" key, which the disabled button can't
  // do.
  const submit = handleSubmit((values) => busy || register({ ...values, countryCode }))
  // Props for an input that isn't the last: its "next" key moves the focus to the named field.
  // First name leads to last name, then to email, then to password, which submits instead. Without
  // `as const`, "next" would widen to a plain string and no longer fit the type of `enterKeyHint`.
  const leadsTo = (next: 'lastName' | 'email' | 'password') =>
    ({ enterKeyHint: 'next', onSubmitEditing: () => setFocus(next) }) as const

  return (
    <AuthForm>
      <Txt.Heading role="heading">Create your account</Txt.Heading>
      <Container horizontal gap="x3">
        <Container fill>
          <FormInput
            control={control}
            name="firstName"
            label="First name"
            autoComplete="given-name"
            {...leadsTo('lastName')}
          />
        </Container>
        <Container fill>
          <FormInput
            control={control}
            name="lastName"
            label="Last name"
            autoComplete="family-name"
            {...leadsTo('email')}
          />
        </Container>
      </Container>
      <FormInput control={control} name="email" {...emailInputProps} {...leadsTo('password')} />
      <FormInput
        control={control}
        name="password"
        label="Password"
        helperText="At least 6 characters"
        Component={PasswordInput}
        autoComplete="new-password"
        enterKeyHint="done"
        onSubmitEditing={() => submit()}
      />
      <Container gap="x2" marginT="x2">
        <Btn primary large text="Sign Up" disabled={busy} onPress={submit} />
        <Container horizontal flexWrap="wrap" justifyContent="space-between">
          <LinkButton text="I already have an account" onPress={() => navigate('Login')} />
          <LinkButton
            role="link"
            text="Privacy Policy"
            onPress={() => openLink(getUserLinks(countryCode).privacy)}
          />
        </Container>
      </Container>
    </AuthForm>
  )
}
