import { type ClickableProps, ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'

/**
 * Takes a press anywhere, yet is no button to assistive tools, which would then read out only its name.
 * It holds a small button that does the same.
 */
export function PressableBlock(props: ClickableProps) {
  return <ClickableViewComponent role="group" accessible={false} tabIndex={-1} {...props} />
}
