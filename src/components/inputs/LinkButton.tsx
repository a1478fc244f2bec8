import { type ClickableProps, ClickableViewComponent } from '../BaseElements/ClickableViewComponent'
import { Txt } from '../BaseElements/Txt'
import { colors, TOUCH_TARGET } from '../theme'

interface Props extends Omit<ClickableProps, 'children'> {
  text: string
  textTestID?: string
}

/** A link text that stands alone, flush with what is above and below it. */
export function LinkButton({ text, textTestID, ...props }: Props) {
  return (
    <ClickableViewComponent minHeight={TOUCH_TARGET} justifyContent="center" {...props}>
      <Txt bold color={props.disabled ? colors.grayDark : colors.link} testID={textTestID}>
        {text}
      </Txt>
    </ClickableViewComponent>
  )
}
