/*
 * Shows the account's email and country as read-only rows, whose text can be selected for copying.
 * The rows are built from one object literal, so their order on screen is the order of its keys.
 */
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { RowGroup } from '#/components/layout/RowGroup'
import { colors } from '#/components/theme'
import { useCountryCode } from '#/core/session/useCountryCode'
import { COUNTRY_OPTIONS } from '#/core/settings/regions'

/** What cannot be changed in the app. */
export function AccountFacts({ email }: { email?: string }) {
  const countryCode = useCountryCode()
  // A code with no entry in COUNTRY_OPTIONS is shown as it stands, so the row does not go blank.
  const country = COUNTRY_OPTIONS.find(({ id }) => id === countryCode)?.label ?? countryCode

  return (
    <RowGroup>
      {Object.entries({ Email: email, Country: country }).map(([name, value]) => (
        <Container key={name} horizontal padding="x4" gap="x4" backgroundColor={colors.white}>
          <Txt bold>{name}</Txt>
          <Txt fill selectable align="right" color={colors.blackLightPlus1}>
            {value}
          </Txt>
        </Container>
      ))}
    </RowGroup>
  )
}
