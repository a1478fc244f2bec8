import { useCallback, useState } from 'react'
import { handleException } from '#/core/errors/handleException'
import { getLocalUserId } from '#/core/session/localSession'
import { useUserSelectors } from '#/core/session/userContexts'
import { useUserAPI } from '#/core/session/useUserAPI'
import { useConnectToMarketplace } from '#/marketplaces/connections/useConnectToMarketplace'
import { BetaWarningModal } from './BetaWarningModal'

type BetaModal = { visible: false } | { visible: true; marketplaceID: string; betaFlag: string }

const HIDDEN: BetaModal = { visible: false }

/** Asks the seller to accept a marketplace's beta, then connects it. The caller draws `modal`. */
export function useBetaFeatureModal() {
  const [betaModal, setBetaModal] = useState<BetaModal>(HIDDEN)
  const { updateUserData } = useUserAPI()
  const acceptedFlags = useUserSelectors().userDetails()?.flags
  const connect = useConnectToMarketplace()

  const onBetaModalOpen = useCallback(
    (marketplaceID: string, betaFlag: string) => setBetaModal({ visible: true, marketplaceID, betaFlag }),
    [],
  )

  function accept(marketplaceID: string, betaFlag: string) {
    const flags = { ...acceptedFlags, [betaFlag]: { value: true, date: new Date().toUTCString() } }
    updateUserData(getLocalUserId(), { flags }).catch(handleException)
    void connect(marketplaceID)
    setBetaModal(HIDDEN)
  }

  const modal = betaModal.visible ? (
    <BetaWarningModal
      visible
      marketplaceID={betaModal.marketplaceID}
      onClose={() => setBetaModal(HIDDEN)}
      onConnect={() => accept(betaModal.marketplaceID, betaModal.betaFlag)}
    />
  ) : null

  return { betaModal, onBetaModalOpen, modal }
}
