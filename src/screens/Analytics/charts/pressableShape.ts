/** The properties that make an SVG shape take a press. */
export const pressableShape = (onPress: () => void) => ({ onPress })
