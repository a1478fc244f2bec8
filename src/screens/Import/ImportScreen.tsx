import { Container } from '#/components/BaseElements/Container'
import { EmbeddedPage } from '#/components/EmbeddedPage/EmbeddedPage'
import { LinkButton } from '#/components/inputs/LinkButton'
import { LoadingScreen } from '#/components/loaders/LoadingScreen'
import { LoadingSpinner } from '#/components/loaders/LoadingSpinner'
import { FailedState } from '#/components/messages/FailedState'
import { Header } from '#/components/navigation/Header'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { borderLineStyles } from '#/components/theme'
import { admitAddress, type ImportMessageType, readImportMessage } from './importPage'
import { useImportHandOff } from './useImportHandOff'
import { useImportPageAddress } from './useImportPageAddress'

function ImportPage({ on }: { on: Record<ImportMessageType, () => void> }) {
  const { address, error, retry, onLoadFailed } = useImportPageAddress()

  function hear(text: string, pageAddress: string) {
    const type = readImportMessage(text, pageAddress)
    if (type) on[type]()
  }

  if (error) return <FailedState message={error} onRetry={retry} />
  if (!address) return <LoadingScreen />
  return (
    <EmbeddedPage
      uri={address}
      title="Import"
      incognito
      allowsAddress={admitAddress}
      onMessage={hear}
      onError={onLoadFailed}
    />
  )
}

export function ImportScreen() {
  const { navigate } = useAppNavigation()
  const { isWaiting, onImportFinished } = useImportHandOff()
  const connectMarketplaces = () => navigate('Onboarding', { apiOnly: true })

  return (
    <Container fill>
      <Header title="Import" />
      <LinkButton
        text="Connect your marketplaces"
        alignItems="center"
        style={borderLineStyles.topOnly}
        onPress={connectMarketplaces}
      />
      <ImportPage on={{ 'connect-marketplaces': connectMarketplaces, 'import-finished': onImportFinished }} />
      {isWaiting && <LoadingSpinner text="Importing" />}
    </Container>
  )
}
