/*
 * Welcomes the seller, explains that importing needs a computer, and offers two ways on: ask for a
 * reminder or create an item by hand. Asking sends an analytics event, records that it was sent,
 * and shows a short confirmation. The record disables the button, while the confirmation has a
 * flag of its own and goes away on a press or after a pause.
 */
import { useEffect, useState } from 'react'
import { Modal, Pressable, ScrollView, StyleSheet } from 'react-native'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { PullToRefresh } from '#/components/layout/PullToRefresh'
import { LoadingSaved } from '#/components/loaders/LoadingSaved'
import { SVGImages } from '#/components/pictures/SVGImages'
import { fontSizes, layoutStyles } from '#/components/theme'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { useUserSelectors } from '#/core/session/userContexts'
import { DEFAULT_STORAGE_KEYS } from '#/core/storage/storageKeys'
import { useStoredBoolean } from '#/core/storage/useStoredBoolean'
import { useInventoryRefresh } from '../store/useInventoryRefresh'
import { CreateItemButton } from './CreateItemButton'

/**
 * The longest the confirmation stays when nobody closes it.
 */
const CONFIRMATION_MS = 2000

function InfoSection() {
  const { firstName } = useUserSelectors()
  return (
    <Container centered gap="x6" paddingV="x4" style={styles.growing}>
      <Txt.Display role="heading" align="center" maxWidth="100%">{`Welcome ${firstName()}!`}</Txt.Display>
      <SVGImages id="empty-inventory" size={200} />
      <Txt size={fontSizes.medium} align="center" style={styles.sentence}>
        If you need to <Txt bold>import items</Txt>, please use a computer. A phone can’t currently handle
        this workload.
      </Txt>
    </Container>
  )
}

/**
 * The pressable fills the whole modal, so a press anywhere closes it; onRequestClose answers the
 * system's back action. Both use the same callback as the owner's wish to hide it, and the owner
 * then unmounts the modal.
 */
function DoneModal({ onClose }: { onClose: () => void }) {
  return (
    <Modal transparent statusBarTranslucent animationType="fade" aria-label="Done!" onRequestClose={onClose}>
      <Pressable accessible={false} onPress={onClose} style={layoutStyles.fill}>
        <LoadingSaved text="Done!" />
      </Pressable>
    </Modal>
  )
}

function ReminderButton() {
  const analytics = useProductAnalytics()
  // This flag goes through storage under its own key, whereas the next one is plain component
  // state. A seller who comes back with the reminder already sent thus sees the disabled button
  // without the confirmation.
  const [isSent, setIsSent] = useStoredBoolean(DEFAULT_STORAGE_KEYS.IMPORT_REMINDER_SENT)
  const [isConfirming, setIsConfirming] = useState(false)

  useEffect(() => {
    if (!isConfirming) return
    const timer = setTimeout(() => setIsConfirming(false), CONFIRMATION_MS)
    // Closing the modal by hand changes isConfirming, which clears the timer; so does leaving the
    // screen. No old timer is left to fire afterwards.
    return () => clearTimeout(timer)
  }, [isConfirming])

  function askForReminder() {
    // The e-mail is sent by whoever receives this event.
    analytics.track('Mobile Get Importer Remainder')
    // From here the button is disabled and renamed, which keeps a second press from tracking the
    // event again.
    setIsSent(true)
    setIsConfirming(true)
  }

  return (
    <>
      <Btn
        primary
        large
        text={isSent ? 'Reminder Sent' : 'Get a Reminder'}
        disabled={isSent}
        onPress={askForReminder}
      />
      {isConfirming && <DoneModal onClose={() => setIsConfirming(false)} />}
    </>
  )
}

/** Greets a seller without items. It can be pulled down to find those imported elsewhere. */
export function ImporterReminder() {
  // The scroll view exists for this refresh as well as for long content, so it stays even when
  // everything fits on the screen.
  const refresh = useInventoryRefresh()
  return (
    <ScrollView refreshControl={<PullToRefresh onRefresh={refresh} />} contentContainerStyle={styles.growing}>
      <Container padding="x6" gap="x6" style={[layoutStyles.column, styles.growing]}>
        <InfoSection />
        <Container gap="x2">
          <ReminderButton />
          <Txt.Hint align="center">Get an email to import items on a computer</Txt.Hint>
        </Container>
        <Container gap="x2">
          <CreateItemButton outlinePrimary />
          <Txt.Hint align="center">Add a new item to your inventory to crosslist</Txt.Hint>
        </Container>
      </Container>
    </ScrollView>
  )
}

/**
 * With flexGrow the content fills the screen when it is short, yet may grow beyond it and scroll
 * when large text needs more room. The scroll content, the column and the welcome section all need
 * it for the free space to reach the welcome section.
 */
const styles = StyleSheet.create({ growing: { flexGrow: 1 }, sentence: { lineHeight: 24 } })
