/*
 * Logs a user in with email and password. The fields live in react-hook-form, are checked against
 * loginSchema, and go to `logIn` together with the stored country. AuthForm draws the frame,
 * including the spinner and any error, so nothing here handles the outcome of the request.
 */
import { yupResolver } from '@hookform/resolvers/yup'
import { useForm } from 'react-hook-form'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { FormInput } from '#/components/inputs/FormInput'
import { LinkButton } from '#/components/inputs/LinkButton'
import { PasswordInput } from '#/components/inputs/PasswordInput'
import { openLink } from '#/components/messages/openLink'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { useUserSelectors } from '#/core/session/userContexts'
import { useUserAPI } from '#/core/session/useUserAPI'
import { TRALIX_WEBAPP_HOST } from '#/core/settings/webApp'
import { useCountryStore } from '#/core/storage/useCountryStore'
import { AuthForm } from './AuthForm'
import { loginSchema } from './accountSchemas'
import { emailInputProps } from './emailInputProps'
import { Showcase } from './Showcase'

export function Login() {
  const { navigate } = useAppNavigation()
  const { logIn } = useUserAPI()
  // The same flag that makes AuthForm show its spinner.
  const busy = useUserSelectors().isLoading()
  const [countryCode] = useCountryStore()
  // Both fields start as empty strings, which `required()` refuses, so an untouched form can't be
  // sent.
  const { control, handleSubmit, setFocus } = useForm({
    resolver: yupResolver(loginSchema),
    defaultValues: { email: '', password: '' },
  })
  // Runs the callback only with values that passed the schema, so the email arrives trimmed. The
  // check of `busy` is needed besides the disabled button, because the keyboard's "done" key also
  // submits and doesn't go through the button.
  const submit = handleSubmit((values) => busy || logIn({ ...values, countryCode }))

  // The keyboard leads from the email to the password and from there to submitting. A forgotten
  // password is handled in the web app.
  return (
    <AuthForm above={<Showcase />}>
      <FormInput
        control={control}
        name="email"
        {...emailInputProps}
        enterKeyHint="next"
        onSubmitEditing={() => setFocus('password')}
      />
      <Container>
        <FormInput
          control={control}
          name="password"
          label="Password"
          Component={PasswordInput}
          autoComplete="current-password"
          enterKeyHint="done"
          onSubmitEditing={() => submit()}
        />
        <LinkButton
          role="link"
          text="Forgot your password?"
          alignSelf="flex-end"
          onPress={() => openLink(`${TRALIX_WEBAPP_HOST}/login/password`)}
        />
      </Container>
      <Container gap="x2">
        <Btn primary large text="Log In" disabled={busy} onPress={submit} />
        <Btn transparent text="Create an account" onPress={() => navigate('Register')} />
      </Container>
    </AuthForm>
  )
}
