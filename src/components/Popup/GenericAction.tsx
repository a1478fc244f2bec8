import { StyleSheet } from 'react-native'
import { ClickableViewComponent } from '../BaseElements/ClickableViewComponent'
import { Txt } from '../BaseElements/Txt'
import { borderRadius, colors, sizes } from '../theme'

interface Props {
  title: string
  description?: string
  onPress: () => void
  actionDisabled?: boolean
  testID?: string
}

export function GenericAction({ title, description, onPress, actionDisabled, testID }: Props) {
  return (
    <ClickableViewComponent
      accessibilityLabel={title}
      accessibilityHint={description}
      disabled={actionDisabled}
      onPress={onPress}
      testID={testID}
      style={[styles.entry, actionDisabled && styles.disabled]}
    >
      <Txt bold color={actionDisabled ? colors.grayDark : colors.link}>
        {title}
      </Txt>
      {description ? (
        <Txt.Small color={actionDisabled ? colors.grayDark : colors.blackLightPlus1}>{description}</Txt.Small>
      ) : null}
    </ClickableViewComponent>
  )
}

const styles = StyleSheet.create({
  entry: {
    minHeight: sizes.x16,
    justifyContent: 'center',
    paddingVertical: sizes.x2,
    paddingHorizontal: sizes.x4,
    borderWidth: 1,
    borderColor: colors.grayLightPlus1,
    borderRadius: borderRadius.strong,
  },
  disabled: { backgroundColor: colors.grayLightPlus1 },
})
