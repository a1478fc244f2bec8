/*
 * Shows three photos of items, each with the logos of the marketplaces it is listed on. It draws
 * nothing on a short screen, while the keyboard is open, or in the first render.
 */
import { Image } from 'expo-image'
import { useDeferredValue } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import bag from '#/assets/photos/photo-bag.jpg'
import jacket from '#/assets/photos/photo-jacket.jpg'
import sneaker from '#/assets/photos/photo-sneaker.jpg'
import { useKeyboardOpen } from '#/components/layout/useKeyboardOpen'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { borderRadius, colors, sizes } from '#/components/theme'

/**
 * In layout points, not physical pixels. A screen of exactly 700 still gets the photos.
 */
const LEAST_SCREEN_HEIGHT = 700

const ITEMS = [
  { name: 'jacket', photo: jacket, listedOn: ['ebay', 'depop'] },
  { name: 'bag', photo: bag, listedOn: ['ebay', 'poshmark', 'mercari', 'vestiaire'] },
  { name: 'sneaker', photo: sneaker, listedOn: ['mercari', 'grailed'] },
]

/** What the app is for, in three photos. They take the room that the form leaves. */
export function Showcase() {
  const { height } = useWindowDimensions()
  const keyboardOpen = useKeyboardOpen()
  // False in the first render and true in a deferred one right after, so the form doesn't wait for
  // the photos.
  const isFormDrawn = useDeferredValue(true, false)
  if (!isFormDrawn || height < LEAST_SCREEN_HEIGHT || keyboardOpen) return null

  return (
    <View aria-hidden style={styles.room}>
      {ITEMS.map(({ name, photo, listedOn }) => (
        <View key={name} style={styles.item}>
          <Image
            source={photo}
            accessibilityLabel=""
            priority="low"
            transition={150}
            style={StyleSheet.absoluteFill}
          />
          {listedOn.map((marketplaceID) => (
            <MarketplaceLogo key={marketplaceID} marketplaceID={marketplaceID} size={24} />
          ))}
        </View>
      ))}
    </View>
  )
}

/**
 * `room` grows into the free height up to its limit. Three items of 184 take 552 before the gaps,
 * wider than most phones; as the row is centred and clips its overflow, the outer photos are cut
 * evenly on both sides.
 */
const styles = StyleSheet.create({
  room: {
    flex: 1,
    maxHeight: 312,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: sizes.x3,
    paddingTop: sizes.x8,
    overflow: 'hidden',
  },
  item: {
    width: 184,
    maxHeight: 240,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: sizes.x1,
    padding: sizes.x3,
    overflow: 'hidden',
    borderRadius: borderRadius.strong,
    backgroundColor: colors.grayLight,
  },
})
