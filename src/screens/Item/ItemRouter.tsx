/*
 * Lays out the item editor as one stack of screens, with the effects and a covering view beside
 * it. The IDs from the params go to the effects, not to the screens. The leave guard supplies a
 * function that is handed to the back handling and a question that is drawn over the stack, so
 * leaving by the header buttons of the general form and of the overview passes through both hooks.
 * The other screens either return with a plain goBack, use the stack's default header or bring a
 * header of their own.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { Container } from '#/components/BaseElements/Container'
import { createBackButton } from '#/components/navigation/createBackButton'
import { defaultScreenOptions } from '#/components/navigation/defaultScreenOptions'
import { Stack } from '#/components/navigation/Stack'
import { FieldRouter } from '#/forms/FieldRouter'
import { useIsUploading } from '#/forms/media/store/mediaContexts'
import { connectionScreens } from '#/screens/Connections/connectionScreens'
import { SaleDetails } from '#/screens/Sales/details/SaleDetails'
import { MarkAsSoldRouter } from '#/screens/Sales/markAsSold/MarkAsSoldRouter'
import { TemplateFormRouter } from '#/screens/Templates/form/TemplateFormRouter'
import { useItemLeaveGuard } from './form/useItemLeaveGuard'
import { TralixForm } from './general/TralixForm'
import { ItemTitle } from './ItemTitle'
import { ItemViewEffects } from './ItemViewEffects'
import { Loading } from './Loading'
import { MarketplaceForm } from './marketplace/MarketplaceForm'
import { MarketplaceFormSelector } from './overview/MarketplaceFormSelector'
import { BackgroundRemovalScreen } from './photos/BackgroundRemovalScreen'
import { ImageEditorScreen } from './photos/ImageEditorScreen'
import { ImagePreviewScreen } from './photos/ImagePreviewScreen'
import { AISuggestionMediaSelectorScreen } from './suggestions/AISuggestionMediaSelectorScreen'
import { SuggestionEffects } from './suggestions/SuggestionEffects'
import { TemplateSelector } from './templates/TemplateSelector'
import { useItemBack } from './useItemBack'
import { useItemParams } from './useItemParams'

/**
 * Kept outside the router, so the function is the same on each render. The title component reads
 * its own state, so the header options need not change when the title does.
 */
const headerTitle = () => <ItemTitle />

/** The header of a screen that lies on another one of the stack. */
const underItemTitle =
  (testID: string) =>
  ({ navigation }: { navigation: { goBack(): void } }): NativeStackNavigationOptions => ({
    headerTitle,
    headerLeft: createBackButton({ testID, onPress: navigation.goBack }),
  })

/**
 * Has to be rendered below the providers of the item, its form and its media, whose contexts the
 * hooks and the screens read.
 */
export function ItemRouter() {
  // An item without an ID is a new one. Below, the view effects get 'new' in its place, which is
  // also what lets a template take effect, while the suggestion effects get the ID as it is.
  const { itemID, templateID } = useItemParams()
  // The guard comes first because the back handling is built on its askFirst. Its question is an
  // element while there is something to ask, and nothing otherwise.
  const { askFirst, question } = useItemLeaveGuard()
  const back = useItemBack(askFirst)
  // Locks the back button of the first screen during an upload. The other screens' buttons are not
  // affected.
  const isUploading = useIsUploading()

  // The effects and the cover are siblings of the navigator, so they stay mounted whichever screen
  // is on top. The cover comes last and thereby lies over the screens. While there is a question
  // it replaces the loading view, so the two are not drawn together.
  return (
    <Container fill>
      <Stack.Navigator screenOptions={defaultScreenOptions}>
        <Stack.Screen
          name="ItemHome"
          component={TralixForm}
          options={({ navigation }) => ({
            headerTitle,
            headerLeft: createBackButton({
              testID: 'tralix-form-back-button',
              forceAllowGoBack: true,
              disabled: isUploading,
              // This is the first screen of the stack, so no editor screen lies beneath it to go
              // back to. The way out is decided by the back handling, which is given this screen's
              // navigation.
              onPress: () => back.fromGeneralForm(navigation),
            }),
          })}
        />
        <Stack.Screen
          name="Field"
          component={FieldRouter}
          options={underItemTitle('field-to-marketplace-form-back-button')}
        />
        <Stack.Screen
          name="MarketplaceFormSelector"
          component={MarketplaceFormSelector}
          options={({ navigation }) => ({
            headerTitle,
            headerLeft: createBackButton({
              testID: 'marketplace-form-selector-back-button',
              forceAllowGoBack: true,
              // The overview has its own way back, separate from that of the general form, though
              // both share the same askFirst.
              onPress: () => back.fromOverview(navigation),
            }),
          })}
        />
        <Stack.Screen
          name="MarketplaceForm"
          component={MarketplaceForm}
          options={({ navigation, route }) => ({
            title: `${route.params.marketplaceID} FORM`,
            headerLeft: createBackButton({
              testID: 'marketplace-form-to-marketplace-form-selector-back-button',
              onPress: navigation.goBack,
            }),
          })}
        />
        <Stack.Screen
          name="ImageEditor"
          component={ImageEditorScreen}
          options={underItemTitle('marketplace-form-to-marketplace-form-selector-back-button')}
        />
        <Stack.Screen
          name="ImagePreview"
          component={ImagePreviewScreen}
          options={underItemTitle('marketplace-form-to-marketplace-form-selector-back-button')}
        />
        <Stack.Screen
          name="BackgroundRemoval"
          component={BackgroundRemovalScreen}
          options={underItemTitle('background-removal-to-media-field-back-button')}
        />
        <Stack.Screen
          name="AISuggestionMediaSelector"
          component={AISuggestionMediaSelectorScreen}
          options={underItemTitle('ai-suggestion-back-button')}
        />
        <Stack.Screen
          name="TemplateSelector"
          component={TemplateSelector}
          options={{ title: 'Start with a template' }}
        />
        <Stack.Screen
          name="TemplateFormRouter"
          component={TemplateFormRouter}
          options={{ headerShown: false }}
        />
        <Stack.Screen name="MarkAsSold" component={MarkAsSoldRouter} options={{ headerShown: false }} />
        <Stack.Screen name="SaleDetails" component={SaleDetails} options={{ title: 'Sale Details' }} />
        {connectionScreens()}
      </Stack.Navigator>
      <ItemViewEffects itemID={itemID || 'new'} templateID={templateID} />
      <SuggestionEffects itemID={itemID} />
      {question ?? <Loading />}
    </Container>
  )
}
